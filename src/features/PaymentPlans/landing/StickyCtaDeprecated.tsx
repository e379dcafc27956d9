import { StyleSheet, View } from 'react-native';

import { useFootInset } from '@/components/banners/BottomStickyBannerContainer';
import { designTokens } from '@/design/tokens/designTokens';
import { useLoginStands } from '@/services/auth/AuthContext';
import { testIDs } from '@/shared/testIDs';

import { CallToAction, type Copy, type Situation } from './CallToAction';
import { useLandingPageFinancingQuery } from './useLandingPageFinancingQuery';

const COPY: Record<Situation, Copy> = {
  loggedOut: { title: 'Log in to apply', button: 'Log In' },
  notStarted: {
    title: 'See how much you qualify for',
    subtitle: "Applying won't impact your credit score.",
    button: 'Apply Now',
  },
  inProgress: { title: 'Pick up where you left off', button: 'Continue Application' },
  hasApplication: {
    title: "Looks like you've already applied",
    subtitle: 'You can view your application status in your Vesk Wallet.',
    button: 'Go to Your Wallet',
  },
};

/** The call to action of the built-in landing page. */
export function StickyCtaDeprecated() {
  const isLoggedIn = useLoginStands();
  const { financingApplication, loading } = useLandingPageFinancingQuery();
  const paddingBottom = useFootInset() + 8;

  if (loading) return null;
  return (
    <View style={[styles.panel, { paddingBottom }]} testID={testIDs.paymentPlans.landingPage.stickyCtaContainer}>
      <CallToAction
        application={isLoggedIn ? financingApplication : undefined}
        copyOf={(situation) => COPY[situation]}
        visitorTarget="GetStartedScreen"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    paddingHorizontal: 16,
    backgroundColor: designTokens.color.colorSectionBgNeutralWhite,
    borderTopWidth: 1,
    borderColor: designTokens.color.colorBorderNeutralLight,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    boxShadow: '0 -4px 30px rgba(0, 0, 0, 0.08)',
  },
});
