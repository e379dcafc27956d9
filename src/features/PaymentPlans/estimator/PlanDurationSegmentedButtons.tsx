import { Pressable, StyleSheet, View } from 'react-native';

import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodyMediumMedium, BodySmallRegular } from '@/design/typography/elements';
import { UI_PAYMENT_PLAN_ESTIMATE_TERMS_IN_MONTHS, type PlanDuration } from '@/features/Financing/vocabularies';
import { testIDs } from '@/shared/testIDs';

export type PlanDurationProps = {
  selectedPlanDuration: PlanDuration;
  onPlanDurationChange: (duration: PlanDuration) => void;
};

const LABEL = 'Payment Plan Duration (in months)';

export function PlanDurationSegmentedButtons({ selectedPlanDuration, onPlanDurationChange }: PlanDurationProps) {
  const { Color, Corner } = useElements().theme;
  const { Default, Inverted } = Color.Text.Neutral;
  const borderColor = Color.Border.Neutral['Text field'].Enable;

  return (
    <View style={styles.column}>
      <BodyMediumMedium>{LABEL}</BodyMediumMedium>
      <View
        accessibilityRole="radiogroup"
        accessibilityLabel={LABEL}
        style={[styles.bar, { borderColor, borderRadius: Corner.Small }]}
      >
        {Object.values(UI_PAYMENT_PLAN_ESTIMATE_TERMS_IN_MONTHS).map((months, index) => {
          const isSelected = months === selectedPlanDuration;
          return (
            <Pressable
              key={months}
              accessibilityRole="radio"
              aria-checked={isSelected}
              onPress={() => onPlanDurationChange(months)}
              style={[
                styles.button,
                index > 0 && { borderLeftWidth: 1, borderColor },
                isSelected && { backgroundColor: Default },
              ]}
              testID={`${testIDs.wallet.financing.estimator.durationButton}-${months}-months`}
            >
              <BodySmallRegular style={{ color: isSelected ? Inverted : Default }}>{`${months}mo`}</BodySmallRegular>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 8 },
  bar: { flexDirection: 'row', height: 48, borderWidth: 1, overflow: 'hidden' },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
