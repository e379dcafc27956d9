import { StyleSheet } from 'react-native';

import type { StickyElementProps } from '@/features/Content/stickyBanner/stickyElement';
import { useStickyPressEvent } from '@/features/Content/stickyBanner/useStickyPressEvent';
import { useFinancingQuery } from '@/features/PaymentPlans/useFinancingQuery';
import { testIDs } from '@/shared/testIDs';

import { CallToAction, type Situation } from './CallToAction';

type Fields = Partial<Record<`${Situation}${'Title' | 'Subtitle' | 'ButtonCopy'}`, string>>;

/** The call to action in a program page's sticky banner, in the editors' words. */
export function ElementPaymentPlansCTA({ blockContent: { fields }, programPageMetadata }: StickyElementProps<Fields>) {
  const { financingApplication, loading } = useFinancingQuery();
  const trackPress = useStickyPressEvent(programPageMetadata);

  if (loading) return null;
  return (
    <CallToAction
      application={financingApplication}
      copyOf={(situation) => ({
        title: fields[`${situation}Title`],
        subtitle: fields[`${situation}Subtitle`],
        button: fields[`${situation}ButtonCopy`],
      })}
      visitorTarget="RegisterPhoneNumberScreen"
      onPress={trackPress}
      buttonStyle={styles.button}
      testID={testIDs.contentful.elementPaymentPlansCTA}
    />
  );
}

const styles = StyleSheet.create({ button: { height: 56, padding: 16 } });
