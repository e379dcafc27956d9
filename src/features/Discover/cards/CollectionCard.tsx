import { pluckBrandCodeIds } from '@vesk/content/brandCodeIds';
import type { ImportantSafetyInformation } from '@vesk/content/types';

import { useOpenLink } from '@/features/Content/useOpenLink';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { useLinking } from '@/services/linking/LinkingContext';

import { ArticleCard } from './ArticleCard';
import { ArticleCardMedia } from './ArticleCardMedia';
import type { Card, MetadataCollection } from './articleCollection';
import { cardEvents, labelsOf, sectionOf, type CardPlace } from './cardEvents';

type CollectionCardProps = {
  card: Card;
  metadata: Partial<MetadataCollection>;
  isiData: ImportantSafetyInformation;
} & CardPlace;

/** A card of a collection, which reports its presses in the way of the section that shows it. */
export function CollectionCard({ card, metadata, isiData, codeId, position, sectionPosition }: CollectionCardProps) {
  const { track } = useAnalytics();
  const { openURL } = useLinking();
  const openLink = useOpenLink();
  // Below the hooks and no rest parameter, or the compiler makes it anew, and the whole card, whenever the list scrolls.
  const place = { codeId, position, sectionPosition };
  const { videoSection, testIDPrefix, opensPdfOutside } = sectionOf(place);
  const labels = labelsOf(card, metadata);
  const events = cardEvents(card, labels, place);

  const trackCardPress = (pressedSlug?: string) => void track()?.siteNavigated(events.opened(pressedSlug));
  const onIsiPress = () => void track()?.elementEngaged(events.isiPressed());
  const onIsiPiPress = (url: string, text: string) => {
    track()?.siteNavigated(events.piPressed(url, text));
    if (opensPdfOutside) openURL(url);
    else openLink(url, text);
  };

  const shared = {
    title: card.headline ?? '',
    redirectRoute: card.redirectTo,
    redirectNotification: card.redirectNotification,
    onArticleNavigation: trackCardPress,
  };

  return (
    <ArticleCard
      {...shared}
      slug={card.slug ?? ''}
      breadcrumb={card.breadcrumb ?? ''}
      hero={
        <ArticleCardMedia
          {...shared}
          slug={card.slug ?? '#'}
          hero={card.mobileHero ?? card.hero}
          articleSection={videoSection}
          brand={labels.content_product}
          cardPosition={position}
        />
      }
      contentfulIsiData={isiData}
      isiCodeIds={pluckBrandCodeIds(card.brandsCollection?.items)}
      onIsiSummaryClick={onIsiPress}
      onPiClick={onIsiPiPress}
      testIDPrefix={testIDPrefix}
    />
  );
}
