import { canNameBrands } from '@vesk/content/isiTemplates';
import type { RichTextNode } from '@vesk/content/types';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CardISILinks } from '@/components/content/CardISILinks';
import { RichText } from '@/components/content/RichText';
import { FullScreenLoader } from '@/components/fullScreen/FullScreenLayout';
import { LoadFailure } from '@/components/states/LoadFailure';
import { HorizontalMarginsSmall } from '@/design/layout/layout';
import { veskColors } from '@/design/theme/veskColors';
import { HeadlineExtraSmallMedium } from '@/design/typography/elements';
import { ContentfulFaqAccordion } from '@/features/Content/blocks/ContentfulFaqAccordion';
import { getISICodes, type FaqFields } from '@/features/Content/entries';
import { useContentfulContentByCodeId } from '@/services/content/useContentEntries';
import { useSafetyInformation } from '@/services/content/useSafetyInformation';

export const CONTENTFUL_FAQ_ID = 'Widescale_RF_FAQs_0508';

export function ReferralFAQScreen() {
  const [answer, error, isLoading] = useContentfulContentByCodeId({
    codeId: CONTENTFUL_FAQ_ID,
    contentType: 'blockFAQ',
  });
  const safety = useSafetyInformation();
  const { bottom } = useSafeAreaInsets();
  if (error || safety.error) return null;
  if (isLoading || safety.loading) return <FullScreenLoader testID="loading-component" />;

  const faq: (FaqFields & { disclaimer?: RichTextNode }) | undefined = answer?.items[0]?.fields;
  if (!faq || !canNameBrands(safety.isiData, getISICodes(faq.isiDisclaimer))) {
    return (
      <View style={[styles.page, styles.failure]}>
        <LoadFailure subject="the questions" />
      </View>
    );
  }
  return (
    <ScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      style={styles.page}
      contentContainerStyle={{ paddingBottom: bottom }}
    >
      <View style={styles.opening}>
        {faq.title ? (
          <HeadlineExtraSmallMedium accessibilityRole="header" testID="disclosure-header">
            {faq.title}
          </HeadlineExtraSmallMedium>
        ) : null}
        <RichText richText={faq.summary} styleSheet={{ text: styles.summary }} />
      </View>
      <HorizontalMarginsSmall>
        <ContentfulFaqAccordion questionAndAnswers={faq.questionAndAnswers} />
      </HorizontalMarginsSmall>
      <View style={styles.closing}>
        <RichText richText={faq.disclaimer} styleSheet={smallPrint} />
        {faq.isiDisclaimer && (
          <CardISILinks
            isiCodeIds={getISICodes(faq.isiDisclaimer)}
            contentfulIsiData={safety.isiData}
            styleSheet={smallPrint}
          />
        )}
      </View>
    </ScrollView>
  );
}

const smallPrint = { text: { fontSize: 12, lineHeight: 18, color: veskColors.mediumGray } };

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: veskColors.white },
  failure: { padding: 32 },
  opening: { marginHorizontal: 32, marginTop: 32, gap: 8 },
  summary: { textAlign: 'left' },
  closing: { alignItems: 'center', margin: 32, gap: 8 },
});
