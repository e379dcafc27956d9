import { daysAgo } from '../../dates';
import { linkToBrand } from '../brands';
import { linkTo, type Entry } from '../entry';
import { block, metadata, withParts } from '../parts';
import { heroOf, type ArticleSeed } from './article';
import { draftArticle, longArticles } from './longArticles';
import { shortReads } from './shortReads';

const idOf = (slug: string) => `article-${slug}`;
const capitalised = (word: string) => word[0]!.toUpperCase() + word.slice(1);

function toEntry(article: ArticleSeed, index: number): Entry {
  const { slug, breadcrumb, headline, brands = [], concernArea = 'Not Applicable', blocks, fields } = article;
  return {
    id: idOf(slug),
    contentType: 'articlePage',
    fields: {
      name: `Article: ${slug}`,
      slug,
      breadcrumb,
      headline,
      hero: heroOf(article),
      blocks: blocks.map((one) => (typeof one === 'string' ? block.copy(one) : one)),
      brands: brands.map(linkToBrand),
      campaignId: 'campaign-discover',
      campaignName: 'Discover',
      contentId: `VSK-${1001 + index}`,
      approvedDate: daysAgo(3 + 6 * index),
      metaConcernArea: metadata(concernArea),
      metaProduct: metadata(...brands.map(capitalised)),
      metaUserJourney: metadata(brands.length > 0 ? 'Consideration' : 'Awareness'),
      metaContentTags: metadata(breadcrumb),
      metaContentVisual: metadata('Illustration'),
      ...fields,
    },
  };
}

const collection = (codeId: string, headline: string, subhead: string, slugs: string[]): Entry => ({
  id: `cards-${codeId}`,
  contentType: 'composeCards',
  fields: { codeId, headline, subhead, cards: slugs.map((slug) => linkTo(idOf(slug))) },
});

export function entries(): Entry[] {
  const articles = [...longArticles(), ...shortReads()];
  const slugs = articles.map(({ slug }) => slug);
  return [
    ...articles.map(toEntry).flatMap(withParts),
    ...withParts({ ...toEntry(draftArticle, articles.length), isDraft: true }),
    collection('featuredSection', 'Picked for you', 'This week’s stories from our editors.', slugs.slice(0, 5)),
    collection('discoverSection', 'Discover', 'Tips and answers from the experts.', slugs.slice(7, 10)),
    // The last card links to an article that has been deleted.
    collection('discoverPage', 'Discover', 'Your guide to all things aesthetics.', [...slugs, 'deleted']),
  ];
}
