import { Image, StyleSheet, View } from 'react-native';

import { OfferPlaceholder } from '@/assets/icons/featureIcons';
import EmptyCardsState from '@/assets/pictures/EmptyCardsState.png';
import { testIDs } from '@/shared/testIDs';

const OUTLINES = [
  { left: 0, top: 0 },
  { left: 28, top: 19 },
  { left: 57, top: 45 },
];

/** Cards that aren't there: a picture in the current design, dashed outlines in the older one. */
export function EmptyCardsIllustration({ isOutlined }: { isOutlined: boolean }) {
  if (!isOutlined) {
    return (
      <Image
        aria-hidden
        source={EmptyCardsState}
        resizeMode="contain"
        style={[styles.illustration, styles.picture]}
        testID={testIDs.wallet.offerProviderLogo}
      />
    );
  }
  return (
    <View style={styles.illustration}>
      {OUTLINES.map((place) => (
        <View key={place.left} style={[styles.outline, place]}>
          <OfferPlaceholder />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  illustration: { width: 250, height: 150 },
  picture: { marginBottom: 16 },
  outline: { position: 'absolute' },
});
