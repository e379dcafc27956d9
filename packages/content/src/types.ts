/** A part of a rich-text document: a block, something inline, or a run of text. */
export interface RichTextNode {
  nodeType: string;
  // Each kind of node keeps something else here.
  data?: any;
  content?: RichTextNode[];
  value?: string;
  marks?: { type: string }[];
}

/** An entry that a link within a rich text leads to. */
export interface LinkEntry {
  sys: { id: string };
  url?: string | null;
  internalName?: string | null;
  forceOpenSameTab?: boolean | null;
}

/** A rich text as the GraphQL API delivers it: its links name their entries by id only. */
export interface RichTextField {
  json: RichTextNode;
  links?: { entries: { hyperlink: (LinkEntry | null)[] } };
}

export interface Brand {
  codeId?: string | null;
  fullBrandName?: string | null;
  shortBrandName?: string | null;
  consumerImportantSafetyInformation?: RichTextField | null;
  abbreviatedImportantSafetyInformation?: RichTextField | null;
}

export interface ImportantSafetyInformationTemplate {
  internalName?: string | null;
  codeId?: string | null;
  /** The title of the tray with the safety texts. */
  isiHeaderTemplate?: RichTextField | null;
  /** The line that stands where products are named. */
  isiLinkTemplate?: RichTextField | null;
}

export interface Collection<Item> {
  items: (Item | null)[];
}

/** Everything that safety lines are made from. What has not arrived yet is missing. */
export interface ImportantSafetyInformation {
  templatesCollection?: Collection<ImportantSafetyInformationTemplate> | null;
  longBrandNamesCollection?: Collection<Brand> | null;
  shortBrandNameCollection?: Collection<Brand> | null;
}
