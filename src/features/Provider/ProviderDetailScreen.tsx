import type { ImportantSafetyInformation } from '@vesk/content/types';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { BottomStickyBannerContainer } from '@/components/banners/BottomStickyBannerContainer';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { ContentGate } from '@/components/content/ContentGate';
import { useStatusBarOnFocus } from '@/components/navigation/statusBar';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { Spacer } from '@/design/layout/Spacer';
import { useStatusBarHeight } from '@/design/layout/useStatusBarHeight';
import { useTheme } from '@/design/theme/ThemeProvider';
import { BodyLargeMedium, FootnoteRegular, HeadlineMediumMedium } from '@/design/typography/elements';
import { useSafetyInformation } from '@/services/content/useSafetyInformation';
import { navigate } from '@/services/navigation/navigation';
import { useRouteParams } from '@/services/navigation/useRouteParams';
import { replayClasses } from '@/services/replay/replayClasses';
import { testIDs } from '@/shared/testIDs';

import { ContactInformation } from './contact/ContactInformation';
import { LocationAndHours } from './contact/LocationAndHours';
import { ProviderConnect } from './contact/ProviderConnect';
import { useConnectActions } from './contact/useConnectActions';
import { ProviderAboutSection } from './header/ProviderAboutSection';
import { BackBand, ProviderHeader } from './header/ProviderHeader';
import { ProviderProfileHeaderBadges } from './header/ProviderProfileHeaderBadges';
import { TreatmentAreasAndProducts } from './products/TreatmentAreasAndProducts';
import { useProviderEvents } from './providerEvents';
import { useProviderProfile, type ProviderProfile } from './providerProfile';
import { useMissingProviderLog } from './useMissingProviderLog';

export function ProviderDetailScreen() {
  const { providerSlug, displayDistance, selectedProducts } = useRouteParams('ProviderDetailScreen');
  const { providerProfile, isLoadingProvider, error } = useProviderProfile({
    providerSlug,
    productIdsOpen: selectedProducts,
  });
  const { isiData } = useSafetyInformation();
  const { backgroundColor } = useTheme().pages.primary;
  const black = useElements().theme.Palette.Neutral['00 Black'];
  const statusBarHeight = useStatusBarHeight();
  const isMissing = !isLoadingProvider && !providerProfile;
  useMissingProviderLog('ProviderDetailScreen', { isMissing, error, providerSlug });
  useStatusBarOnFocus('light-content');

  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <View style={{ height: statusBarHeight, backgroundColor: black }} />
      <ContentGate
        subject="the provider"
        hasFailed={isMissing}
        isLoading={isLoadingProvider}
        skeleton="ProviderProfile"
        header={<BackBand />}
        loader={{ testID: testIDs.search.searchProviderPlaceholder }}
      >
        {providerProfile && (
          <Profile profile={providerProfile} providerSlug={providerSlug} distance={displayDistance} isiData={isiData} />
        )}
      </ContentGate>
    </View>
  );
}

type ProfileProps = {
  profile: ProviderProfile;
  providerSlug: string;
  distance?: string;
  isiData: ImportantSafetyInformation;
};

function Profile({ profile, providerSlug, distance, isiData }: ProfileProps) {
  const { providerId, location, contactInformation, businessHours, products, otherProducts, treatmentAreas } = profile;
  const { disclaimerTextColor } = useTheme().providers.details.connect;
  const identity = {
    providerId,
    providerName: profile.name,
    businessId: profile.businessId,
    locationId: profile.providerOrganizationId,
  };
  const events = useProviderEvents(identity);
  const actions = useConnectActions(profile, events);

  const requestConsultation = () => {
    events.consultationStarted();
    navigate('RequestFormScreen', {
      providerSlug,
      providerId,
      providerName: identity.providerName ?? '',
      businessId: identity.businessId ?? '',
      locationId: identity.locationId ?? '',
    });
  };

  return (
    <View style={styles.screen} testID={testIDs.search.searchProviderDetail}>
      <ScrollView bounces={false} fsClass={replayClasses.unmask}>
        <ProviderHeader
          profile={profile}
          onImagePress={() => navigate('ProviderImageCarouselScreen', { providerSlug })}
        />
        <HeadlineMediumMedium accessibilityRole="header" style={styles.name}>
          {profile.name}
        </HeadlineMediumMedium>
        <ProviderProfileHeaderBadges
          hasDirections={Boolean(location)}
          distanceText={distance}
          indicators={profile.indicators}
        />
        <View style={styles.column}>
          <ProviderAboutSection about={profile.about} />
          <View style={styles.sections}>
            <ProviderConnect {...actions} />
            {contactInformation && (
              <Section title="Contact Information" gap={24}>
                <ContactInformation contactInformation={contactInformation} {...identity} />
              </Section>
            )}
            {products.length + otherProducts.length > 0 && (
              <TreatmentAreasAndProducts
                {...{ products, otherProducts, treatmentAreas, ...identity }}
                importantSafetyInformation={isiData}
              />
            )}
            {businessHours.length > 0 && (
              <Section title="Location & Hours" gap={16}>
                <LocationAndHours
                  businessHours={businessHours}
                  geolocation={location}
                  providerId={providerId}
                  address={contactInformation?.address}
                  onDirectionsPress={actions.onDirectionsPress}
                />
                <FootnoteRegular style={{ color: disclaimerTextColor }}>
                  For holiday hours, please call the provider directly to confirm the hours of operation.
                </FootnoteRegular>
              </Section>
            )}
          </View>
          <Spacer height={32} />
        </View>
      </ScrollView>
      {profile.showConsultationForm && <RequestConsultationCta onPress={requestConsultation} />}
    </View>
  );
}

function Section({ title, gap, children }: { title: string; gap: number; children: ReactNode }) {
  return (
    <View style={{ gap }}>
      <BodyLargeMedium accessibilityRole="header">{title}</BodyLargeMedium>
      {children}
    </View>
  );
}

function RequestConsultationCta({ onPress }: { onPress: () => void }) {
  return (
    <BottomStickyBannerContainer>
      <Spacer height={16} />
      <ContainedButton title="Request Consultation" onPress={onPress} testID="request-consultion-cta" />
    </BottomStickyBannerContainer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  name: { margin: 16 },
  column: { paddingHorizontal: 16 },
  sections: { gap: 40, marginTop: 40 },
});
