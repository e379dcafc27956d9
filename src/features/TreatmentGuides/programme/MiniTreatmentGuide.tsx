import { ScrollView } from 'react-native';

import { CollapsibleISI } from '@/components/content/CollapsibleISI';
import { ContentGate } from '@/components/content/ContentGate';
import { useTheme } from '@/design/theme/ThemeProvider';
import { BodySmallRegular, HeadlineMediumMedium } from '@/design/typography/elements';
import { useSegmentContentTracking } from '@/features/Discover/hooks/useSegmentContentTracking';
import { AnalyticsTrackEvents } from '@/services/analytics/vocabulary';
import { useLinking } from '@/services/linking/LinkingContext';
import { replayClasses } from '@/services/replay/replayClasses';
import { testIDs } from '@/shared/testIDs';

import { GuideBody, type GuideTypes } from './GuideBody';
import { content_template, olderViewLabels, segmentValues } from './segmentValues';
import { useProgrammeGuide } from './useProgrammeGuide';

const types: GuideTypes = {
  Breadcrumb: BodySmallRegular,
  Title: HeadlineMediumMedium,
  Subheading: HeadlineMediumMedium,
  QuestionsTitle: HeadlineMediumMedium,
};

export function MiniTreatmentGuide({ slug }: { slug: string }) {
  const { backgroundColor } = useTheme().legal;
  const { openURL } = useLinking();
  const { content, meta, isiData, isiCodeIds, gate } = useProgrammeGuide(slug, 'MiniTreatmentGuide');

  const campaign = meta?.segmentMetadata?.contentCampaign;
  useSegmentContentTracking(
    AnalyticsTrackEvents.contentViewed,
    {
      content: {
        ...(campaign && { content_campaign: campaign, content_campaign_name: campaign }),
        ...segmentValues(meta, ''),
        content_slug: slug,
        content_template,
      },
      event: olderViewLabels,
    },
    Boolean(meta?.segmentMetadata),
  );

  return (
    <ContentGate {...gate}>
      <ScrollView
        bounces={false}
        style={{ backgroundColor }}
        fsClass={replayClasses.unmask}
        testID={testIDs.screens.treatmentGuideScreen}
      >
        {content && <GuideBody content={content} types={types} isiData={isiData} onLinkPress={(url) => openURL(url)} />}
        <CollapsibleISI headerCollapsed={false} contentfulIsiData={isiData} isiCodeIds={isiCodeIds} />
      </ScrollView>
    </ContentGate>
  );
}
