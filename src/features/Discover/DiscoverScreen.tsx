import { useArticleCardsMetadata } from '@vesk/content/accessors';
import { ArticleCardsCodeID } from '@vesk/content/articleDocuments';
import { StyleSheet, View } from 'react-native';

import { DiscoverIcon } from '@/assets/icons/icons';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { ContentGate } from '@/components/content/ContentGate';
import { List } from '@/components/lists/List';
import { useTheme } from '@/design/theme/ThemeProvider';
import { veskColors } from '@/design/theme/veskColors';
import { BodyLargeRegular, HeadlineMediumMedium } from '@/design/typography/elements';
import { LearnMore } from '@/features/Content/blocks/LearnMore';
import { capitalisedLabels } from '@/features/Content/contentEvents';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { AnalyticsConstants } from '@/services/analytics/vocabulary';
import { useLogError } from '@/services/logging/useLogError';
import { replayClasses } from '@/services/replay/replayClasses';
import { testIDs } from '@/shared/testIDs';

import type { ArticleCollection } from './cards/articleCollection';
import { CollectionCard } from './cards/CollectionCard';
import { useContentfulDiscoverArticleCards } from './cards/useArticleCollection';
import { FixedSafetyInformation } from './FixedSafetyInformation';

const FIRST_CARDS = 25;
const MORE_CARDS = 5;
const codeId = ArticleCardsCodeID.discoverPage;
const component = 'DiscoverScreen';
const ids = testIDs.home;

export function DiscoverScreen() {
  const { backgroundColor } = useTheme().discover;
  const { track } = useAnalytics();
  const { articleCollection, safety, loading, error, setNumCardsToFetch } = useContentfulDiscoverArticleCards({
    initialNumCardsToFetch: FIRST_CARDS,
  });
  const { articleMetadataCollection } = useArticleCardsMetadata({ codeId });
  useLogError(safety.error, { tags: { component, action: 'contentfulIsiError' } });
  useLogError(error, { tags: { component, action: 'contentfulArticleCardsError' } });

  const { items: cards = [], total = 0 } = articleCollection.cardsCollection ?? {};
  const header = <DiscoverHeader {...articleCollection} />;

  const loadMore = () => {
    setNumCardsToFetch((limit) => limit + MORE_CARDS);
    track()?.elementEngaged({
      action: 'Button Click',
      event: capitalisedLabels({
        activator: 'Load More Button on discover screen',
        explainer: 'Tracking user engagement with discover screen',
      }),
    });
  };

  return (
    <ContentGate
      subject="the Discover screen articles"
      hasFailed={Boolean(error ?? safety.error)}
      isLoading={loading || safety.loading}
      skeleton="ArticleCard"
      header={header}
      failure={{ style: styles.inset, textStyle: styles.failure, testID: ids.discoverScreenError }}
      loader={{ style: styles.inset, testID: ids.discoverScreenLoading }}
    >
      <List
        data={cards}
        keyExtractor={(card) => card.sys.id}
        renderItem={({ item, index }) => (
          <CollectionCard
            codeId={codeId}
            card={item}
            metadata={articleMetadataCollection}
            isiData={safety.isiData}
            position={index + 1}
          />
        )}
        initialNumToRender={3}
        maxToRenderPerBatch={2}
        ListHeaderComponent={header}
        ListFooterComponent={<DiscoverFooter onLoadMore={total > cards.length ? loadMore : undefined} />}
        style={{ backgroundColor }}
        contentContainerStyle={styles.content}
        fsClass={replayClasses.unmask}
        testID={testIDs.screens.homeDiscoverScreen}
      />
    </ContentGate>
  );
}

function DiscoverHeader({ headline, subhead }: ArticleCollection) {
  const { titleColor } = useTheme().discover.header;
  return (
    <View style={styles.header} testID={ids.discoverScreenHeader}>
      <DiscoverIcon width={92} height={92} />
      <HeadlineMediumMedium
        accessibilityRole="header"
        style={[styles.centred, { color: titleColor }]}
        testID={ids.discoverScreenHeaderTitle}
      >
        {headline}
      </HeadlineMediumMedium>
      <BodyLargeRegular style={styles.centred} testID={ids.discoverScreenHeaderSubhead}>
        {subhead}
      </BodyLargeRegular>
    </View>
  );
}

const DiscoverFooter = ({ onLoadMore }: { onLoadMore?: () => void }) => (
  <View testID={ids.discoverScreenFooter}>
    <View style={styles.more}>
      {onLoadMore && (
        <ContainedButton
          title="Load More"
          type="outline"
          onPress={onLoadMore}
          style={styles.moreButton}
          testID={ids.discoverScreenLoadMoreButton}
        />
      )}
    </View>
    <LearnMore variant="guides" redirect="brands" />
    <FixedSafetyInformation fromScreen={AnalyticsConstants.screens.discoverScreen} />
  </View>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: 24 },
  header: { alignItems: 'center', gap: 8, marginTop: 24, marginHorizontal: 32, marginBottom: 40 },
  centred: { textAlign: 'center' },
  inset: { paddingHorizontal: 32 },
  failure: { color: veskColors.red },
  more: { alignItems: 'center', marginTop: 24, marginBottom: 56 },
  moreButton: { width: 164, marginBottom: 12 },
});
