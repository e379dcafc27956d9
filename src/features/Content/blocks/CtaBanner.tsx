import { StyleSheet, View } from 'react-native';

import { ContainedButton } from '@/components/buttons/ContainedButton';
import { VeskImage } from '@/components/images/VeskImage';
import { veskColors } from '@/design/theme/veskColors';
import { Typography } from '@/design/typography/presets';
import { browsing } from '@/features/Content/contentEvents';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import type { AnalyticsEventProperties } from '@/services/analytics/eventProperties';
import { AnalyticsActivators, AnalyticsConstants, AnalyticsExplainers } from '@/services/analytics/vocabulary';
import { useLinking } from '@/services/linking/LinkingContext';
import { testIDs } from '@/shared/testIDs';

import { renderCtaIcon } from './renderCtaIcon';

type CtaBannerProps = {
  image?: { src?: string; alt?: string };
  text?: string;
  cta: {
    icon?: string;
    url?: string;
    siteNavigatedProperties?: Pick<AnalyticsEventProperties, 'event_source_url' | 'content'>;
  };
  hideBorderTop?: boolean;
  hideBorderBottom?: boolean;
};

const ids = testIDs.components;

export function CtaBanner({ image, text, cta, hideBorderTop, hideBorderBottom }: CtaBannerProps) {
  const { track } = useAnalytics();
  const { openURL } = useLinking();

  const follow = () => {
    track()?.siteNavigated(
      browsing(
        {
          activator: AnalyticsActivators.ctaBanner,
          explainer: AnalyticsExplainers.contentPage,
          event_type: AnalyticsConstants.eventType.contentEngagement,
        },
        { content: {}, ...cta.siteNavigatedProperties, text: cta.icon, url: cta.url },
      ),
    );
    openURL(cta.url ?? '');
  };

  return (
    <View style={[styles.row, !hideBorderTop && styles.top, !hideBorderBottom && styles.bottom]} testID={ids.ctaBanner}>
      {image?.src ? (
        <VeskImage
          src={image.src}
          alt={image.alt}
          styleConfig={SQUARE}
          style={styles.round}
          testID={ids.ctaBannerImage}
        />
      ) : null}
      <Typography preset="body-XL-regular" style={styles.text}>
        {text}
      </Typography>
      <ContainedButton
        accessibilityLabel={text}
        icon={renderCtaIcon(cta.icon, veskColors.white)}
        onPress={follow}
        style={styles.button}
        testID={ids.ctaBannerButton}
      />
    </View>
  );
}

const SQUARE = { width: 48, height: 48 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', borderColor: '#09090914' },
  top: { borderTopWidth: 1, paddingTop: 24 },
  bottom: { borderBottomWidth: 1, paddingBottom: 24 },
  round: { borderRadius: 24 },
  text: { flex: 1, paddingHorizontal: 12 },
  button: { ...SQUARE, paddingLeft: 8 },
});
