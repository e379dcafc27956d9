import type { RichTextNode } from '@vesk/content/types';

import { RichText } from './RichText';

/** The text of a legal page: its entry's field `copy`. */
export const LegalCopy = ({ copy }: { copy?: RichTextNode | null }) => (
  <RichText richText={copy} paragraphPreset="body-L-regular" styleSheet={styleSheet} />
);

const styleSheet = {
  'heading-2': { marginTop: 8, marginBottom: 8 },
  paragraph: { marginBottom: 16 },
  listWrapperStyle: { marginBottom: 8 },
};
