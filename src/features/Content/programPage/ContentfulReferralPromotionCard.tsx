import { StyleSheet, View } from 'react-native';

import { parseAndInjectVariables, type Variables } from '@/components/content/variables';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodyMediumRegular, BodySmallRegular, FootnoteRegular } from '@/design/typography/elements';

export type AnnouncementFields = {
  headline?: string;
  copy?: string;
  chip?: string;
  chipColor?: string;
};

export function ContentfulReferralPromotionCard({
  headline,
  copy,
  chip,
  chipColor,
  injectableVariables,
}: AnnouncementFields & { injectableVariables?: Variables }) {
  const { Color, Palette } = useElements().theme;
  const color = Color.Text.Neutral.Default;

  return (
    <View
      style={[styles.card, { borderColor: Palette.Neutral[80], backgroundColor: Color['Section bg'].Neutral.Base }]}
      testID="referral-promotion-card"
    >
      <View style={styles.row}>
        <BodyMediumRegular style={[styles.headline, { color }]}>{headline}</BodyMediumRegular>
        <View style={styles.end}>
          {chip ? (
            <View style={[styles.chip, { borderColor: chipColor }]}>
              <FootnoteRegular style={{ color: chipColor ?? color }}>
                {parseAndInjectVariables(chip, injectableVariables)}
              </FootnoteRegular>
            </View>
          ) : null}
        </View>
      </View>
      <BodySmallRegular style={[styles.copy, { color }]}>
        {parseAndInjectVariables(copy, injectableVariables)}
      </BodySmallRegular>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 8, borderWidth: 1, padding: 18 },
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: 12 },
  headline: { flex: 3 },
  end: { flex: 2, alignItems: 'flex-end' },
  chip: { borderRadius: 999, borderWidth: 1, paddingHorizontal: 8, paddingVertical: 3 },
  copy: { lineHeight: 20 },
});
