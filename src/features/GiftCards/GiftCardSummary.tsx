import { StyleSheet, View } from 'react-native';

import { CardImage } from '@/components/walletCard/CardImage';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodyLargeMedium, BodyMediumRegular } from '@/design/typography/elements';
import { replayClasses } from '@/services/replay/replayClasses';

export type SummarizedCard = {
  cardBackgroundImageUrl: string;
  descriptionValue: string;
  code: string;
};

export function GiftCardSummary({ cardBackgroundImageUrl, descriptionValue, code }: SummarizedCard) {
  const { Container, Border } = useElements().theme.Color;
  return (
    <View style={[styles.box, { backgroundColor: Container.Neutral['Mute 2'] }]} fsClass={replayClasses.mask}>
      <CardImage
        picture={cardBackgroundImageUrl}
        resizeMode="cover"
        style={[styles.picture, { borderColor: Border.Neutral['Subtle 2'] }]}
      />
      <View style={styles.texts}>
        <BodyLargeMedium>{descriptionValue}</BodyLargeMedium>
        <BodyMediumRegular adjustsFontSizeToFit numberOfLines={1}>
          {code}
        </BodyMediumRegular>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: 16 },
  picture: { width: 92, height: 52, borderRadius: 4, borderWidth: 1 },
  texts: { flex: 1 },
});
