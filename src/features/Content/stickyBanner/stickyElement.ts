import type { Variables } from '@/components/content/variables';
import type { ProgramPageMetadata } from '@/features/Content/programPage/programPage';
import type { ContentEntry, ContentEntryCollection } from '@/services/content/contentEntry';

/** What every element of the sticky banner is given. It names the fields of its own entry. */
export type StickyElementProps<Fields = ContentEntry['fields']> = {
  blockContent: ContentEntry<Fields>;
  /** The answer that holds the page. */
  pageData?: ContentEntryCollection;
  injectableVariables?: Variables;
  programPageMetadata?: ProgramPageMetadata;
};
