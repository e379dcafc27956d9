import type { ImportantSafetyInformation } from '@vesk/content/types';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { CloseIcon } from '@/assets/icons/CloseIcon';
import { RightArrowIcon } from '@/assets/icons/featureIcons';
import { IconCircleButton } from '@/components/buttons/IconCircleButton';
import { OfferIsi } from '@/components/content/OfferIsi';
import { VeskImage } from '@/components/images/VeskImage';
import { useStatusBarOnFocus } from '@/components/navigation/statusBar';
import { useDimensions } from '@/design/layout/DimensionsProvider';
import { useTheme } from '@/design/theme/ThemeProvider';
import { BodyMediumRegular } from '@/design/typography/elements';
import { BodyLargeRegular } from '@/design/typography/legacy';
import { goHome } from '@/features/Offers/goHome';
import { settings } from '@/services/config/settings';
import { navigateDeprecated } from '@/services/navigation/navigation';
import type { PerkOffer } from '@/services/navigation/routeParams';
import { replayClasses } from '@/services/replay/replayClasses';

import { PERK_TERMS_LINK, perkOffers } from './perkOffers';
import { PerkText } from './PerkText';

export function PatientOffer({ cmsIsiData, offerIsi }: { cmsIsiData: ImportantSafetyInformation; offerIsi: string[] }) {
  const colors = useTheme().offerSelection;
  const { isSmallDevice } = useDimensions();
  useStatusBarOnFocus('dark-content');

  return (
    <SafeAreaView style={[styles.screen, { backgroundColor: colors.backgroundColorLight }]}>
      <ScrollView fsClass={replayClasses.unmask}>
        <IconCircleButton
          accessibilityLabel="Close"
          icon={CloseIcon}
          iconProps={{ color: colors.text }}
          backgroundColor={colors.closeIcon}
          onPress={goHome}
          style={styles.close}
        />
        <View style={styles.logo}>
          <VeskImage
            src={settings.perks.headerImage}
            alt="Aubrine Perks and Vesk Logo"
            resizeMode="contain"
            noResize
            noPlaceholder
            styleConfig={{ aspectRatio: '34%' }}
          />
        </View>
        <View style={styles.column}>
          <PerkText
            content="_Aubrine_ PERKS<sup>SM</sup> Offer"
            style={{ fontSize: 26, lineHeight: 34, fontFamily: 'Petersburg', color: colors.text }}
          />
          <PerkText
            content="You qualify to select a complimentary treatment in Vesk. Consult with your provider whether you are appropriate for treatment."
            style={{ fontSize: 14, lineHeight: isSmallDevice ? 24 : 26, color: colors.text }}
          />
          <BodyMediumRegular style={[styles.caption, { color: colors.caption }]}>
            CLAIM YOUR COMPLIMENTARY TREATMENT
          </BodyMediumRegular>
          {[perkOffers.ondira, perkOffers.serevo]
            .filter(({ isiSlug }) => offerIsi.includes(isiSlug))
            .map((offer) => (
              <TreatmentCard key={offer.slug} offer={offer} />
            ))}
          <PerkText
            content={`See _Aubrine_ PERKS ^SM^ ${PERK_TERMS_LINK}`}
            style={{ fontSize: 12, color: colors.isiColor }}
          />
          <OfferIsi data={cmsIsiData} isis={offerIsi.map((slug) => ({ slug }))} />
        </View>
      </ScrollView>
    </SafeAreaView>
  );
}

function TreatmentCard({ offer }: { offer: PerkOffer }) {
  const { text, textLight, caption } = useTheme().offerSelection;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() =>
        navigateDeprecated('AubrineOfferNavigator', { screen: 'OfferPresentationScreen', params: { offer } })
      }
      style={[styles.card, { backgroundColor: text }]}
    >
      <BodyLargeRegular style={{ color: textLight }}>{offer.shortTitle ?? offer.title}</BodyLargeRegular>
      <View style={styles.link}>
        <BodyMediumRegular style={{ color: caption }}>VIEW OFFER</BodyMediumRegular>
        <RightArrowIcon color={caption} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  close: { alignSelf: 'flex-end', margin: 16 },
  logo: { width: '50%', alignSelf: 'center' },
  column: { width: '90%', alignSelf: 'center', gap: 12, paddingVertical: 16 },
  caption: { textAlign: 'center' },
  card: { padding: 24, gap: 8, borderRadius: 8 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
