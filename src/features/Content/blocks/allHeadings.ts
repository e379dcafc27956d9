import type { TextStyle } from 'react-native';

import type { RichTextStyleSheet } from '@/components/content/richTextElements';

/** One style for the headings of all levels of a rich text. */
export const allHeadings = (style: TextStyle): RichTextStyleSheet => ({
  'heading-1': style,
  'heading-2': style,
  'heading-3': style,
});
