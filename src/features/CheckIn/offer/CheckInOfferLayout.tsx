import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { CloseIcon } from '@/assets/icons/CloseIcon';
import { animate } from '@/components/checkInLoading/animate';
import { Card } from '@/components/walletCard/Card';
import { useDimensions } from '@/design/layout/DimensionsProvider';
import { useTheme } from '@/design/theme/ThemeProvider';
import { Announcement } from '@/design/typography/Announcement';
import type { CheckInPromotion } from '@/features/CheckIn/documents';
import { leaveForWalletPage } from '@/features/CheckIn/exits';
import { slugOf } from '@/features/Offers/offerBrands';
import { mapPatientPromotionToOfferOverview } from '@/features/Offers/offerOverview';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { eventLabels } from '@/services/analytics/eventLabels';
import { AnalyticsActivators, AnalyticsConstants, AnalyticsExplainers } from '@/services/analytics/vocabulary';
import { useFeatureFlags } from '@/services/flags/FeatureFlagsProvider';
import { replayClasses } from '@/services/replay/replayClasses';
import { isPointsPromotionUnit } from '@/shared/format/offerValue';
import { testIDs } from '@/shared/testIDs';

import { PrimaryButton, SecondaryButton } from './buttons';
import { CountdownTimer } from './CountdownTimer';
import { IsiLink } from './IsiLink';

const ids = testIDs.vantro.checkInOffer;
const activators = AnalyticsActivators.vantro;

function createEntrance() {
  const hidden = () => new Animated.Value(0);
  const cardOpacity = hidden();
  const blocks = {
    card: hidden(),
    title: hidden(),
    countdown: hidden(),
    terms: hidden(),
    primary: hidden(),
    secondary: hidden(),
    isi: hidden(),
  };
  const rises = Object.values(blocks).map((value) => animate(value, 1, 500));

  return {
    animation: Animated.sequence([animate(cardOpacity, 1, 300), Animated.stagger(100, rises)]),
    styleOf: (name: keyof typeof blocks) => ({
      opacity: name === 'card' ? cardOpacity : blocks[name],
      transform: [{ translateY: blocks[name].interpolate({ inputRange: [0, 1], outputRange: [85, 35] }) }],
    }),
  };
}

type CheckInOfferLayoutProps = {
  title: ReactNode;
  promotion: CheckInPromotion;
  expirationDate?: string | null;
  termsAndConditions: ReactNode;
  secondaryButtonText: string;
};

export function CheckInOfferLayout({
  title,
  promotion,
  expirationDate,
  termsAndConditions,
  secondaryButtonText,
}: CheckInOfferLayoutProps) {
  const { backgroundColor } = useTheme().screen;
  const { isSmallDevice, isMediumDevice } = useDimensions();
  const { track } = useAnalytics();
  const [{ animation, styleOf }] = useState(createEntrance);
  useEffect(() => {
    animation.start();
    return () => animation.stop();
  }, [animation]);

  const isCompact = isSmallDevice || isMediumDevice;
  const legacyIsis = promotion.isisConnection?.isis.map((record) => ({ slug: slugOf(record) ?? '' })) ?? [];

  function trackSiteNavigated(activator: string, text: string, url: string) {
    track()?.siteNavigated({
      event: eventLabels({
        activator,
        event_type: AnalyticsConstants.eventType.vantro,
        explainer: AnalyticsExplainers.vantro.userEngagement,
        user_status: AnalyticsConstants.userStatus.loggedIn,
      }),
      text,
      url,
      event_source_url: AnalyticsConstants.eventSourceUrl.vantroOfferScreen,
      navigation_type: AnalyticsConstants.navigationType.vantro,
      site_type: AnalyticsConstants.siteType,
    });
  }

  function openOffer(activator: string, text: string, more?: { showTermsAndConditions: boolean }) {
    trackSiteNavigated(activator, text, 'OffersScreen');
    leaveForWalletPage({ screen: 'OffersScreen', params: { cardId: promotion.id, ...more } });
  }

  const handleCloseButtonClick = () => openOffer(activators.closeButton, 'X');

  const handlePrimaryButtonClick = (showTermsAndConditions: boolean) =>
    showTermsAndConditions
      ? openOffer(activators.termsAndConditions, 'Terms and Conditions', { showTermsAndConditions })
      : openOffer(activators.walletButton, 'Continue', { showTermsAndConditions });

  function handleSecondaryButtonClick() {
    trackSiteNavigated(activators.patientFinancingButton, 'Explore Financing Options', 'PaymentPlansLandingScreen');
    leaveForWalletPage({ screen: 'PaymentPlansLandingScreen', params: undefined });
  }

  return (
    <View style={[styles.page, { backgroundColor }]} fsClass={replayClasses.unmask} testID={ids.screen}>
      <Announcement>{title}</Announcement>
      <Pressable
        role="button"
        aria-label="Close"
        hitSlop={10}
        style={styles.close}
        testID={ids.closeButton}
        onPress={handleCloseButtonClick}
      >
        <CloseIcon color="#fff" />
      </Pressable>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <Animated.View style={[styles.card, styleOf('card')]}>
          <OfferCard promotion={promotion} halfHeight={isSmallDevice} />
        </Animated.View>
        <Animated.View style={[{ marginBottom: isCompact ? 20 : 32 }, styleOf('title')]}>{title}</Animated.View>
        <Animated.View style={[{ marginBottom: isCompact ? 15 : 35 }, styleOf('countdown')]}>
          <CountdownTimer countdownTo={expirationDate} />
        </Animated.View>
        <Animated.View style={styleOf('terms')}>
          <Pressable role="link" hitSlop={10} style={styles.terms} onPress={() => handlePrimaryButtonClick(true)}>
            {termsAndConditions}
          </Pressable>
        </Animated.View>
        <Animated.View style={styleOf('primary')}>
          <PrimaryButton title="Continue" onPress={() => handlePrimaryButtonClick(false)} />
        </Animated.View>
        <Animated.View style={styleOf('secondary')}>
          <SecondaryButton title={secondaryButtonText} onPress={handleSecondaryButtonClick} />
        </Animated.View>
        {legacyIsis.length > 0 && (
          <Animated.View style={styleOf('isi')} testID={ids.isiLink}>
            <IsiLink legacyIsis={legacyIsis} styles={{ paddingTop: 12 }} />
          </Animated.View>
        )}
      </ScrollView>
    </View>
  );
}

function OfferCard({ promotion, halfHeight }: { promotion: CheckInPromotion; halfHeight: boolean }) {
  const flags = useFeatureFlags();
  const overview = mapPatientPromotionToOfferOverview(promotion, flags.consumer_offer_card_image_mobile.enabled);
  const expiry = isPointsPromotionUnit(promotion.value?.unit ?? '')
    ? { expirationDate: undefined, expirationLongDate: undefined }
    : { expirationLongDate: promotion.expirationLongDate?.format ?? '' };

  return (
    <Card
      {...overview}
      {...expiry}
      isActive
      isSingle
      isLast
      isVantroOffer
      halfHeight={halfHeight}
      displayName=""
      backgroundColor="#1A1A19"
      testID={ids.card}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  close: {
    width: 30,
    height: 30,
    marginRight: 10,
    alignSelf: 'flex-end',
    alignItems: 'center',
    justifyContent: 'center',
  },
  content: { paddingHorizontal: 16, paddingBottom: 150 },
  card: { minHeight: 110 },
  terms: { marginBottom: 12, alignItems: 'center' },
});
