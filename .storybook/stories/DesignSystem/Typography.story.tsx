import type { Story, StoryKind } from '@/debug/catalogue/stories';
import * as texts from '@/design/typography/legacy';

import { inWords, TypographyItem, TypographyWalk } from '../../TypographyWalk';

export default { title: 'Vesk DS.Foundation' } satisfies StoryKind;

type Name = keyof typeof texts;
const textsByName: Record<Name, (typeof texts)[Name]> = texts;

const combine = <Size extends string, Variant extends string>(sizes: Size[], variants: Variant[]) =>
  sizes.flatMap((size) => variants.map((variant) => `${size}${variant}` as const));

const faces = ['PrimaryRegular', 'PrimaryMedium', 'PrimaryBold', 'Secondary', 'SecondaryItalic'] as const;
const weights = ['Regular', 'Medium', 'Bold'] as const;

const body: Name[] = combine(['BodyLarge', 'BodyMedium', 'BodySmall', 'BodyExtraSmall'], [...weights]);
const caption: Name[] = combine(['CaptionLarge', 'CaptionMedium', 'CaptionSmall'], [...weights]);
const display: Name[] = combine(
  ['DisplayLarge', 'DisplayMedium', 'DisplaySmall'],
  ['Primary', 'Secondary', 'SecondaryItalic'],
);
const headline: Name[] = [
  ...combine(['HeadlineLarge', 'HeadlineMedium'], [...faces]),
  'HeadlineSmallPrimaryRegular',
  'HeadlineSmallPrimaryMedium',
  ...combine(['HeadlineExtraLarge'], [...faces]),
];

const walk = (name: string, rows: Name[]): Story => ({
  name,
  render: () => (
    <TypographyWalk>
      {rows.map((row) => {
        const Text = textsByName[row];
        return (
          <TypographyItem key={row}>
            <Text>{inWords(row)}</Text>
          </TypographyItem>
        );
      })}
    </TypographyWalk>
  ),
});

export const TypographyBody = walk('Typography Body', body);
export const TypographyCaption = walk('Typography Caption', caption);
export const TypographyDisplay = walk('Typography Display', display);
export const TypographyHeadline = walk('Typography Headline', headline);
