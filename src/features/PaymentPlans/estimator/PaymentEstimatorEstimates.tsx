import { StyleSheet, View } from 'react-native';

import { PlaceHolderBar } from '@/components/skeletons/PlaceHolderLoader';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodySmallRegular, FootnoteRegular, HeadlineExtraSmallPrimaryMedium } from '@/design/typography/elements';
import type { PaymentPlanEstimate } from '@/features/Financing/estimateAdapters';
import { centsToDollars, prettyFormatCurrency } from '@/shared/format/money';
import { testIDs } from '@/shared/testIDs';

const ids = testIDs.wallet.financing.estimator;

const amountText = (cents?: number) =>
  cents === undefined ? '$0.00' : prettyFormatCurrency({ numToFormat: centsToDollars(cents) });

type EstimatesProps = { isLoading: boolean; estimate?: PaymentPlanEstimate };

export function PaymentEstimatorEstimates({ isLoading, estimate }: EstimatesProps) {
  const { Color, Corner, Palette, Radius } = useElements().theme;
  const shimmer = { radius: Radius[4], base: Palette.Neutral[90], highlight: Palette.Neutral[95] };

  const rows = [
    { label: 'Down Payment', cents: estimate?.downPaymentInCents, testID: ids.downPaymentLabel },
    {
      label: `Total Finance Charge (${estimate?.apr ?? 0}% APR)`,
      labelTestID: ids.aprLabel,
      cents: estimate?.totalFinanceChargeInCents,
      testID: ids.totalFinancingChargeLabel,
    },
    { label: 'Total Cost', cents: estimate?.totalCostInCents, testID: ids.totalCostLabel },
  ];

  return (
    <View style={styles.column}>
      <View style={[styles.box, { backgroundColor: Color.Container.Neutral['Mute 2'], borderRadius: Corner.Small }]}>
        <View aria-live="polite" style={styles.monthly}>
          {isLoading ? (
            <PlaceHolderBar {...shimmer} width={120} height={24} />
          ) : (
            <HeadlineExtraSmallPrimaryMedium testID={ids.monthlyPaymentLabel}>
              {`${amountText(estimate?.monthlyPaymentInCents)} per month`}
            </HeadlineExtraSmallPrimaryMedium>
          )}
        </View>
        {rows.map(({ label, labelTestID, cents, testID }) => (
          <View key={testID} style={styles.row}>
            <BodySmallRegular style={styles.label} testID={labelTestID}>
              {label}
            </BodySmallRegular>
            {isLoading ? (
              <PlaceHolderBar {...shimmer} width={60} height={16} />
            ) : (
              <BodySmallRegular testID={testID}>{amountText(cents)}</BodySmallRegular>
            )}
          </View>
        ))}
      </View>
      <FootnoteRegular style={{ color: Color.Text.Neutral.Support }}>
        These are only estimates based on the information entered in your application. Exact terms will be chosen when
        you are checking out with your provider. APR is set by Cherry based on credit score and other factors.
      </FootnoteRegular>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 16 },
  box: { gap: 8, padding: 16 },
  monthly: { height: 40, alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  label: { flexShrink: 1 },
});
