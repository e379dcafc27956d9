import { StyleSheet } from 'react-native';

import { HelpfulLinks } from '@/components/lists/HelpfulLinks';
import { HOW_TO_UNFREEZE_CREDIT_URL } from '@/features/Financing/addresses';
import { useFinancingWalletSegmentEvents } from '@/features/PaymentPlans/analytics/useFinancingWalletSegmentEvents';
import { Button } from '@/features/PaymentPlans/components/Button';
import { AnalyticsConstants } from '@/services/analytics/vocabulary';
import { useLinking } from '@/services/linking/LinkingContext';
import { navigate } from '@/services/navigation/navigation';
import { testIDs } from '@/shared/testIDs';

import { ContentSection, CTASection, Statement } from './layout';

const ids = testIDs.wallet.financing.frozen;

export function FrozenApplication() {
  const { openURL } = useLinking();
  const { trackWalletCTAClicked } = useFinancingWalletSegmentEvents();

  const applyAgain = () => {
    trackWalletCTAClicked('Apply Again', AnalyticsConstants.screens.searchScreen);
    navigate('CherryFinancingApplicationScreen');
  };

  return (
    <>
      <ContentSection>
        <Statement
          headline="Oops! Looks like your credit is frozen."
          body="Cherry can't approve your application if there's a lock on your credit report. Please lift the freeze and apply again."
          testID={ids.header}
        />
        <HelpfulLinks
          links={[{ title: 'How to unfreeze credit', onPress: () => openURL(HOW_TO_UNFREEZE_CREDIT_URL) }]}
          style={styles.links}
        />
      </ContentSection>
      <CTASection>
        <Button onPress={applyAgain} testID={ids.applyAgainButton}>
          Apply Again
        </Button>
      </CTASection>
    </>
  );
}

const styles = StyleSheet.create({ links: { paddingHorizontal: 0, marginHorizontal: 0 } });
