import { heading, paragraph, richText, text } from '@vesk/content/richTextNodes';

import type { CasesFields } from '@/features/Content/beforeAndAfter/ContentfulBeforeAndAfter';

import { entry, imageEntry } from '../sampleEntries';

const BLOCK = 'Aubrine Before And After';
const PHOTO = { width: 356, height: 633 };
const THUMBNAIL = { width: 311, height: 311 };

const PROFILES = [
  { fullness: 'Moderate', procedure: 'Primary augmentation' },
  { fullness: 'Full', procedure: '' },
];

function tab(label: string, tabIndex: number) {
  const name = `${BLOCK}, Tab ${tabIndex + 1}, ${label}`;
  const isFirstTab = tabIndex === 0;

  const carousel = PROFILES.map(({ fullness, procedure }, index) => {
    const photo = (when: string) => `result/body/${when}/${index + 1}${tabIndex + 1}`;
    const alt = (when: string) => `${label} of a patient ${when} Aubrine® ${fullness} implants`;
    return entry('beforeAndAfterItem', `${name}, Carousel Item ${index + 1}`, {
      beforeText: richText(paragraph('Before')),
      mobileBeforeImage: imageEntry(photo('before'), PHOTO, { alt: alt('before') }),
      afterText: richText(paragraph(isFirstTab && index === 0 ? 'After Image' : 'After')),
      mobileAfterImage: imageEntry(photo('after'), PHOTO, {
        alt: alt('after'),
        disclaimer: richText(paragraph('Actual Aubrine® patient. ', text('Individual results may vary.', 'bold'))),
      }),
      thumbnail: imageEntry(`result/body/after/${index + 1}1`, THUMBNAIL, { alt: `Aubrine® ${fullness}` }),
      thumbnailGroup: `aubrine${fullness}`,
      eyebrow: fullness,
      title: richText(
        heading(
          4,
          text(isFirstTab ? `Aubrine® Thumbnail ${index + 1}` : 'Aubrine®', 'italic'),
          ` Implants, ${fullness}`,
        ),
        paragraph(procedure),
      ),
      disclaimer: richText(paragraph('Photos courtesy of Dr. Elena Marsh.')),
    });
  });
  return entry('beforeAndAfterTab', name, { label, carousel });
}

export const beforeAndAfterMockData: CasesFields = entry('blockBeforeAndAfter', BLOCK, {
  headlineRichText: richText(heading(2, text('See the results', 'bold'))),
  tabs: ['Front view', 'Profile view'].map(tab),
  theme: entry('theme', `${BLOCK}, Theme`, { afterTextBackgroundColor: '#01B5D1', afterTextColor: '#FFFFFF' }),
  dragButtonText: 'DRAG',
}).fields;
