import { StyleSheet } from 'react-native';

import type { StickyElementProps } from '@/features/Content/stickyBanner/stickyElement';
import { useContentfulSegmentEvents } from '@/features/Content/useContentfulSegmentEvents';
import { testIDs } from '@/shared/testIDs';

import { useFinancingQuery } from '../useFinancingQuery';
import { CallToAction, type Situation } from './CallToAction';

type Fields = Partial<Record<`${Situation}${'Title' | 'Subtitle' | 'ButtonCopy'}`, string>>;

/** The call to action in a program page's sticky banner, in the editors' words. */
export function ElementPaymentPlansCTA({ blockContent: { fields }, programPageMetadata }: StickyElementProps<Fields>) {
  const { financingApplication, loading } = useFinancingQuery();
  const { trackContentfulSiteNavigated } = useContentfulSegmentEvents();

  function trackPress(text: string) {
    const { name, campaignName = '', campaignId = '', metaProduct = [] } = programPageMetadata ?? {};
    trackContentfulSiteNavigated({
      campaignName,
      campaignId,
      product: metaProduct.flatMap((product) => product.fields?.value || []).join(','),
      activator: `${name} CTA click`,
      explainer: `Tracking user engagement with ${name} program page`,
      text,
      eventSourceUrl: `${name} Native Landing Page`,
    });
  }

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
