import { mapISISlugToContentfulBrandId } from '@vesk/content/brandCodeIds';
import { canNameBrands } from '@vesk/content/isiTemplates';
import { ScrollView, StyleSheet, View } from 'react-native';

import { OndiraIcon, SerevoIcon } from '@/assets/icons/perkIcons';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { OfferIsi } from '@/components/content/OfferIsi';
import { usePageFailureSheet } from '@/components/sheets/useContactSupportSheet';
import { useDimensions } from '@/design/layout/DimensionsProvider';
import { useTheme } from '@/design/theme/ThemeProvider';
import { Typography } from '@/design/typography/presets';
import { goHome } from '@/features/Offers/goHome';
import { useSafetyInformation } from '@/services/content/useSafetyInformation';
import { useLogError } from '@/services/logging/useLogError';
import { useRouteParams } from '@/services/navigation/useRouteParams';
import { replayClasses } from '@/services/replay/replayClasses';

import { PERK_TERMS_LINK } from './perkOffers';
import { PerkText } from './PerkText';
import { usePerkSelection } from './usePerkSelection';

export function OfferPresentationScreen() {
  const { offer } = useRouteParams('OfferPresentationScreen');
  const colors = useTheme().offerSelection;
  const { isSmallDevice } = useDimensions();
  const { isiData, loading, error } = useSafetyInformation();
  const { patientSelectOfferHandler, isAccepting, showTreatmentGuideTray } = usePerkSelection(offer);
  useLogError(error, { tags: { component: 'OfferPresentationScreen', action: 'contentfulError' } });

  const isNameable = canNameBrands(isiData, mapISISlugToContentfulBrandId([offer.isiSlug]));
  usePageFailureSheet(!isNameable, { onLeave: goHome });

  if (!isNameable) return <View style={[styles.empty, { backgroundColor: colors.backgroundColor }]} />;
  return (
    <ScrollView
      style={{ backgroundColor: colors.backgroundColor }}
      contentContainerStyle={[styles.column, { paddingTop: isSmallDevice ? 12 : 24 }]}
      fsClass={replayClasses.unmask}
    >
      <View style={styles.drawing}>{offer.slug === 'serevo' ? <SerevoIcon /> : <OndiraIcon />}</View>
      <Typography
        preset={isSmallDevice ? 'headline-M-petersburg' : 'headline-L-petersburg'}
        component="h1"
        style={[styles.text, { color: colors.caption }]}
      >
        Confirm your complimentary treatment
      </Typography>
      <Typography preset="headline-M-petersburg" style={[styles.text, { color: colors.textLight }]}>
        {offer.title}
      </Typography>
      <Typography preset="body-S-regular" style={[styles.text, { color: colors.isiColor }]}>
        {offer.subtext}
      </Typography>
      <PerkText
        content={`See _Aubrine_ PERKS<sup>SM</sup> ${PERK_TERMS_LINK}`}
        style={{ fontSize: 12, color: colors.textLight }}
        supSize={8}
      />
      <View style={styles.buttons}>
        <ContainedButton
          title="Accept Offer"
          variant="alternate"
          loading={isAccepting}
          onPress={() => patientSelectOfferHandler()}
        />
        <ContainedButton
          title="Learn More About This Product"
          type="outline"
          variant="alternate"
          onPress={showTreatmentGuideTray}
        />
      </View>
      {!loading && (
        <OfferIsi data={isiData} isis={[{ slug: offer.isiSlug }]} textStyle={{ color: colors.textTransparent }} />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  empty: { flex: 1 },
  column: { paddingHorizontal: 24, paddingBottom: 200, gap: 16 },
  drawing: { alignItems: 'center' },
  text: { textAlign: 'center' },
  buttons: { gap: 10 },
});
