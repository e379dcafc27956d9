import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { LeftArrowIcon } from '@/assets/icons/featureIcons';
import { designTokens } from '@/design/tokens/designTokens';
import {
  BodyMediumRegular,
  CaptionMediumRegular,
  HeadlineExtraSmallMedium,
  HeadlineMediumMedium,
} from '@/design/typography/elements';
import { useLoginStands } from '@/services/auth/AuthContext';
import { navigate, reset } from '@/services/navigation/navigation';

import { BrandCards, DownPaymentDiscliamer } from './BrandCards';
import { HeroSection } from './HeroSection';
import { IconBulletedList } from './IconBulletedList';
import { PaymentPlansLandingPageHeader } from './PaymentPlansLandingPageHeader';
import { StickyCtaDeprecated } from './StickyCtaDeprecated';

export function PaymentPlansLandingPage() {
  const isLoggedIn = useLoginStands();

  const leave = () =>
    isLoggedIn
      ? reset('AppTabsNavigator', { screen: 'MyWalletNavigator', params: { screen: 'MyWalletScreen' } })
      : reset('GetStartedScreen');

  return (
    <View style={styles.page}>
      <PaymentPlansLandingPageHeader />
      <ScrollView>
        <HeroSection onBackPress={leave} />
        <GetTreatedNow />
        <IconBulletedList />
        <BrandCards />
        <DownPaymentDiscliamer />
        <HelpfulLinks />
      </ScrollView>
      <StickyCtaDeprecated />
    </View>
  );
}

function GetTreatedNow() {
  return (
    <View style={styles.introduction}>
      <HeadlineMediumMedium accessibilityRole="header">Get treated now. Pay over time.</HeadlineMediumMedium>
      <BodyMediumRegular>
        Considering a new treatment or just want to maintain your look? Vesk helps make your goals a reality while
        considering your financial needs. Pay on terms that work for you, with plans starting as low as 0% APR.*
      </BodyMediumRegular>
      <CaptionMediumRegular style={styles.support}>
        *0% APR and other promotional rates subject to eligibility. Exact terms and APR depend on credit score and other
        factors.
      </CaptionMediumRegular>
    </View>
  );
}

function HelpfulLinks() {
  return (
    <View style={styles.links}>
      <HeadlineExtraSmallMedium accessibilityRole="header">Helpful Links</HeadlineExtraSmallMedium>
      <Pressable
        accessibilityRole="link"
        onPress={() => navigate('ArticleScreen', { slug: 'patient-financing-faq' })}
        style={styles.link}
      >
        <BodyMediumRegular>Frequently Asked Questions</BodyMediumRegular>
        <LeftArrowIcon width={20} height={32} style={styles.chevron} />
      </Pressable>
    </View>
  );
}

const { color } = designTokens;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.colorSectionBgNeutralWhite },
  introduction: { gap: 16, paddingHorizontal: 16, paddingTop: 32 },
  support: { color: color.colorTextNeutralSupport },
  links: { gap: 16, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 40 },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 20,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: color.colorBorderNeutralLight,
  },
  chevron: { transform: [{ rotate: '180deg' }] },
});
