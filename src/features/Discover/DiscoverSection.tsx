import { ArticleCardsCodeID } from '@vesk/content/articleDocuments';
import { StyleSheet, View } from 'react-native';

import { ContentGate } from '@/components/content/ContentGate';
import { veskColors } from '@/design/theme/veskColors';
import { browsing } from '@/features/Content/contentEvents';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { AnalyticsActivators, AnalyticsExplainers } from '@/services/analytics/vocabulary';
import { useLogError } from '@/services/logging/useLogError';
import { testIDs } from '@/shared/testIDs';

import { cardSections } from './cards/cardEvents';
import { CollectionCard } from './cards/CollectionCard';
import { useContentfulArticleCollection, useContentfulArticleMetaCollection } from './cards/useArticleCollection';
import { FeedSectionHeader } from './FeedSectionHeader';

const codeId = ArticleCardsCodeID.discoverSection;
const ids = testIDs.home;

export function DiscoverSection({ sectionPosition }: { sectionPosition?: number }) {
  const { track } = useAnalytics();
  const { articleCollection, safety, loading, error } = useContentfulArticleCollection({ codeId });
  const { articleMetadataCollection } = useContentfulArticleMetaCollection({ codeId });
  useLogError(safety.error, { tags: { component: 'DiscoverSection', action: 'contentfulIsiError' } });

  const reportViewAll = () => {
    const { section, screen } = cardSections[codeId];
    track()?.siteNavigated(
      browsing(
        { activator: AnalyticsActivators.viewAllArrow, explainer: AnalyticsExplainers.dashboard },
        { section, section_position: sectionPosition, event_source_url: screen, text: 'View All', url: screen },
      ),
    );
  };

  return (
    <View testID={ids.homeDiscoverSection}>
      <FeedSectionHeader
        title={articleCollection.headline ?? ''}
        subtitle={articleCollection.subhead ?? ''}
        redirect="discover"
        onViewAllPressed={reportViewAll}
      />
      <ContentGate
        subject="the Discover section articles"
        hasFailed={Boolean(error ?? safety.error)}
        isLoading={loading || safety.loading}
        skeleton="ArticleCard"
        failure={{ style: styles.failure, textStyle: styles.failureText, testID: ids.discoverSectionError }}
        loader={{ style: styles.loader, testID: ids.discoverSectionLoading }}
      >
        <View testID={ids.discoverArticleCardItem}>
          {articleCollection.cardsCollection?.items.map((card, index) => (
            <CollectionCard
              key={card.sys.id}
              codeId={codeId}
              card={card}
              metadata={articleMetadataCollection}
              isiData={safety.isiData}
              position={index + 1}
              sectionPosition={sectionPosition}
            />
          ))}
        </View>
      </ContentGate>
    </View>
  );
}

const styles = StyleSheet.create({
  failure: { paddingTop: 0, paddingHorizontal: 0 },
  failureText: { color: veskColors.red },
  loader: { marginHorizontal: 16 },
});
