import type { RichTextNode } from '@vesk/content/types';

import type { BrandFacts } from '@/services/content/brandFacts';
import type { ContentEntry, Linked } from '@/services/content/contentEntry';
import type { ImageFields, VideoFields } from '@/services/content/media';

// The fields of the entries that several kinds of page share. Editors may leave any of them empty.

export type MetadataEntry = ContentEntry<{ value?: string }>;
export type BrandFields = BrandFacts & { codeId?: string; fullBrandName?: string; shortBrandName?: string };
export type BrandEntry = ContentEntry<BrandFields>;

export type BlockImageFields = {
  image?: Linked<ImageFields>;
  disclaimer?: RichTextNode;
  textColor?: string;
};

export type BlockVideoFields = {
  video?: Linked<VideoFields>;
  disclaimer?: string | RichTextNode;
  disclaimerTextColor?: string;
};

/** Both kinds of button: "ctaButton" has `buttonCopy`, "buttonWithIcon" has `copy` and an icon. */
export type ButtonFields = {
  copy?: string;
  buttonCopy?: string;
  url?: string;
  buttonIcon?: string;
  iconPosition?: string;
  forceOpenSameTab?: boolean;
};

export type QuestionEntry = ContentEntry<{ question?: string; answer?: RichTextNode }>;

export type FaqFields = {
  title?: string;
  summary?: RichTextNode;
  questionAndAnswers?: QuestionEntry[];
  isiDisclaimer?: BrandEntry[];
};

export const getISICodes = (brands?: BrandEntry[]) => brands?.flatMap(({ fields }) => fields.codeId ?? []);

/** The first run of text of a document's first paragraph or heading. */
export const firstTextOf = (document?: RichTextNode) => document?.content?.[0]?.content?.[0]?.value;

export const ContentModel = {
  SplitCopyAndImage: 'splitCopyAndImage',
  CarouselTabbedCarousel: 'carouselTabbedCarousel',
  BlockBeforeAndAfter: 'blockBeforeAndAfter',
  BlockFaq: 'blockFAQ',
  CarouselCardCarousel: 'carouselCardCarousel',
} as const;
