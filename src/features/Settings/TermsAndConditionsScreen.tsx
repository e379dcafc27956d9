import { ScrollView, StyleSheet, View } from 'react-native';

import { LegalCopy } from '@/components/content/LegalCopy';
import { FullScreenError } from '@/components/fullScreen/FullScreenLayout';
import { HorizontalMargins } from '@/design/layout/layout';
import { veskColors } from '@/design/theme/veskColors';
import { BodyLargeMedium } from '@/design/typography/elements';
import { LegalPageCodeID } from '@/services/content/codeIds';
import { useContentfulContentByCodeId } from '@/services/content/useContentEntries';
import { testIDs } from '@/shared/testIDs';

export function TermsAndConditionsScreen() {
  const [data, error] = useContentfulContentByCodeId({
    codeId: LegalPageCodeID.consumerTermsAndConditions,
    contentType: 'legalPage',
  });

  return (
    <View style={styles.screen} testID={testIDs.screens.termsAndConditionsScreen}>
      <ScrollView contentContainerStyle={styles.page}>
        <HorizontalMargins>
          {error ? (
            <FullScreenError />
          ) : (
            <>
              <BodyLargeMedium style={styles.title}>Consumer Loyalty Program</BodyLargeMedium>
              <BodyLargeMedium style={[styles.title, styles.lastTitle]}>Terms and Conditions</BodyLargeMedium>
              <LegalCopy copy={data?.items[0]?.fields.copy} />
            </>
          )}
        </HorizontalMargins>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: veskColors.white },
  page: { paddingBottom: 40 },
  title: { textAlign: 'center' },
  lastTitle: { marginBottom: 16 },
});
