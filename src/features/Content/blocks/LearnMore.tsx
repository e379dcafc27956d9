import { StyleSheet, View } from 'react-native';

import { ContainedButton } from '@/components/buttons/ContainedButton';
import { VeskImage } from '@/components/images/VeskImage';
import { useDimensions } from '@/design/layout/DimensionsProvider';
import { useTheme } from '@/design/theme/ThemeProvider';
import { BodyMediumRegular, HeadlineMediumMedium } from '@/design/typography/elements';
import { browsing } from '@/features/Content/contentEvents';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { AnalyticsConstants, AnalyticsExplainers } from '@/services/analytics/vocabulary';
import { settings } from '@/services/config/settings';
import { navigate } from '@/services/navigation/navigation';
import { testIDs } from '@/shared/testIDs';

const variants = {
  discover: {
    body: 'Check out our articles to get the insider scoop on all things aesthetics.',
    label: 'Browse Articles',
  },
  guides: { body: 'Check out our collection of aesthetic treatment guides.', label: 'Browse Guides' },
};

const { discoverScreen, ourBrandsScreen } = AnalyticsConstants.screens;
const redirects = {
  brands: { route: 'OurBrandsScreen', event_source_url: discoverScreen, url: ourBrandsScreen },
  discover: { route: 'DiscoverScreen', event_source_url: ourBrandsScreen, url: discoverScreen },
} as const;

type LearnMoreProps = {
  variant: keyof typeof variants;
  redirect: keyof typeof redirects;
  testID?: string;
};

const DRAWING_MARGIN = 64;
const ids = testIDs.components;

export function LearnMore({ variant, redirect, testID }: LearnMoreProps) {
  const { backgroundColor, titleColor, contentColor } = useTheme().learnMore;
  const { track } = useAnalytics();
  const side = useDimensions().width - 2 * DRAWING_MARGIN;
  const { body, label } = variants[variant];
  const { route, ...way } = redirects[redirect];

  const follow = () => {
    const labels = { activator: `${label} Banner`, explainer: AnalyticsExplainers.browserBanner };
    track()?.siteNavigated(browsing(labels, { ...way, text: label }));
    navigate(route);
  };

  return (
    <View style={[styles.banner, { backgroundColor }]} testID={ids.learnMore}>
      <VeskImage
        src={settings.pictures.learnMoreDrawing}
        alt="Line drawing of a woman's face and shoulder"
        noResize
        noPlaceholder
        styleConfig={{ width: side, height: side }}
      />
      <HeadlineMediumMedium
        accessibilityRole="header"
        style={[styles.title, { color: titleColor }]}
        testID={testID ?? `feed-learn-more-button-${redirect}`}
      >
        Want to Learn More?
      </HeadlineMediumMedium>
      <BodyMediumRegular style={[styles.body, { color: contentColor }]} testID={ids.learnMoreBody}>
        {body}
      </BodyMediumRegular>
      <ContainedButton
        title={label}
        type="outline"
        variant="alternate"
        onPress={follow}
        style={styles.button}
        testID={ids.learnMoreButton}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { alignItems: 'center', paddingTop: 24, paddingBottom: 48, paddingHorizontal: 32 },
  title: { marginTop: 64, marginBottom: 12, textAlign: 'center' },
  body: { marginBottom: 24, textAlign: 'center', lineHeight: 24 },
  button: { width: 164 },
});
