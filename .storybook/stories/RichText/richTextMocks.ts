import { absoluteLink, mixedMarks } from '@vesk/cms-helpers/richTextSamples';
import { heading, text } from '@vesk/content/richTextNodes';

export {
  boldUnderlinedItalicParagraph,
  buildRichText,
  entryHyperlink,
  hyperlink,
  list,
  longerParagraph,
  paragraphWithDoubleLineBreak,
  paragraphWithLineBreak,
  shortParagraph,
  table,
  textWithEntryLink,
} from '@vesk/cms-helpers/richTextSamples';

export const pageHeader = heading(1, text('Headline 1 / Page Header'));
export const sectionHeader = heading(2, text('Headline 2 / Section Header'));
export const headers = [pageHeader, sectionHeader];
export const boldUnderlinedItalicSectionHeader = heading(2, ...mixedMarks('This is a section header'));
export const sectionHeaderWithLineBreak = heading(2, text('This is a section header with a\nline break'));
export const textWithLink = heading(1, text('Page Header with '), absoluteLink);
