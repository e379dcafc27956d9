import type { RichTextNode } from '@vesk/content/types';
import { StyleSheet, View } from 'react-native';

import { veskColors } from '@/design/theme/veskColors';
import { FootnoteRegular } from '@/design/typography/elements';
import { browsing } from '@/features/Content/contentEvents';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { AnalyticsActivators, AnalyticsExplainers } from '@/services/analytics/vocabulary';
import { LegalPageCodeID } from '@/services/content/codeIds';
import { useContentfulContentByCodeId } from '@/services/content/useContentEntries';
import { openUrl } from '@/services/linking/openUrl';
import { logError } from '@/services/logging/log';

const ownTextOf = ({ content = [] }: RichTextNode) => content.map(({ value }) => value ?? '').join('');

/** The flagship brand's uses and prescribing information, at the foot of a page. */
export function FixedSafetyInformation({ fromScreen = '', testID }: { fromScreen?: string; testID?: string }) {
  const { track } = useAnalytics();
  const [answer] = useContentfulContentByCodeId({
    codeId: LegalPageCodeID.serevoPrescribingInfo,
    contentType: 'blockTopBottomCopy',
  });
  const { topCopy, bottomCopy }: { topCopy?: RichTextNode; bottomCopy?: RichTextNode } = answer?.items[0]?.fields ?? {};

  const follow = (link: RichTextNode) => {
    const url: string = link.data?.target?.fields?.url ?? '';
    track()?.siteNavigated(
      browsing(
        { activator: AnalyticsActivators.isiPiLink, explainer: AnalyticsExplainers.isiPi },
        { event_source_url: fromScreen, text: ownTextOf(link), url },
      ),
    );
    if (url) openUrl(url).catch((refusal) => logError(refusal, { tags: { component: 'FixedSafetyInformation' } }));
  };

  return (
    <View style={styles.block} testID={testID}>
      <FootnoteRegular style={[styles.text, styles.top]}>{topCopy?.content?.map(ownTextOf).join('\n')}</FootnoteRegular>
      <View style={styles.bottom}>
        <FootnoteRegular style={styles.text}>
          {bottomCopy?.content
            ?.flatMap(({ content = [] }) => content)
            .map((node, index) =>
              node.nodeType === 'entry-hyperlink' ? (
                <FootnoteRegular key={index} accessibilityRole="link" onPress={() => follow(node)} style={styles.link}>
                  {ownTextOf(node)}
                </FootnoteRegular>
              ) : (
                node.value
              ),
            )}
        </FootnoteRegular>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingVertical: 32, backgroundColor: veskColors.white },
  text: { marginHorizontal: 34, textAlign: 'center', lineHeight: 18 },
  top: { marginBottom: 32 },
  bottom: { paddingVertical: 32, backgroundColor: veskColors.gray300 },
  link: { lineHeight: 18, textDecorationLine: 'underline' },
});
