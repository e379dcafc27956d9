import { StyleSheet, View } from 'react-native';

import { CloseButton } from '@/components/navigation/CloseButton';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { designTokens } from '@/design/tokens/designTokens';
import { BodyLargeMedium } from '@/design/typography/elements';
import { HeadlineSmallPrimaryRegular } from '@/design/typography/legacy';
import { capitalize } from '@/shared/format/text';
import { testIDs } from '@/shared/testIDs';

import type { DetailsVariant } from './variants';

export type TrayHeaderProps = {
  title?: string;
  onClose?: () => void;
};

/** Shows a visit's status, "COMPLETED", as "Completed". */
export function DetailsTrayHeader({ title = '', onClose, variant }: TrayHeaderProps & { variant: DetailsVariant }) {
  const ids = variant.ids.header;
  const { Container, Icon } = useElements().theme.Color;

  return (
    <View style={styles.details}>
      <View style={[styles.grabBar, styles.thinBar]} />
      <View style={[styles.row, styles.detailsRow]} testID={ids?.container}>
        <View style={styles.counterweight} />
        <BodyLargeMedium accessibilityRole="header" testID={ids?.title}>
          {capitalize(title)}
        </BodyLargeMedium>
        <CloseButton
          backgroundColor={Container.Neutral.Interactive['Mute enable']}
          iconProps={{ width: 16, height: 16, color: Icon.Neutral.Default }}
          onPress={onClose}
          testID={ids?.closeButton}
        />
      </View>
    </View>
  );
}

/** A tray header with the title on the left. Only the component catalogue uses it. */
export function TrayHeader({ title, onClose }: TrayHeaderProps) {
  const { color } = designTokens;

  return (
    <View>
      <View style={[styles.grabBar, styles.thickBar]} />
      {title || onClose ? (
        <View style={[styles.row, styles.walletRow]} testID={testIDs.wallet.trayHeaderContainer}>
          <HeadlineSmallPrimaryRegular
            style={{ color: color.colorTextNeutralBlackAlpha100 }}
            testID={testIDs.wallet.trayHeaderTitle}
          >
            {title}
          </HeadlineSmallPrimaryRegular>
          {onClose && (
            <CloseButton
              backgroundColor={color.colorContainerNeutralLight}
              iconProps={{ width: 16, height: 16, color: color.colorIconNeutralBlack }}
              onPress={onClose}
              testID={testIDs.wallet.trayCloseButton}
            />
          )}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  details: { paddingTop: 8 },
  grabBar: { alignSelf: 'center', borderRadius: 8, backgroundColor: 'rgba(9, 9, 9, 0.10)' },
  thinBar: { width: 40, height: 2, marginBottom: 16 },
  thickBar: { width: 36, height: 5, marginBottom: 12 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  detailsRow: { paddingHorizontal: 24, marginBottom: 32 },
  walletRow: { paddingTop: 12, paddingBottom: 8 },
  counterweight: { width: 32, height: 32 },
});
