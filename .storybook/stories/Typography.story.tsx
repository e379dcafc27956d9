import type { Story, StoryKind } from '@/debug/catalogue/stories';
import {
  BodyLargeMedium,
  BodyMediumRegular,
  BodySmallRegular,
  FootnoteRegular,
  HeadlineExtraSmallMedium,
  HeadlineMediumMedium,
} from '@/design/elements';

import { TypographyItem, TypographyWalk } from '../TypographyWalk';

function AllVariations() {
  return (
    <TypographyWalk>
      <TypographyItem>
        <HeadlineMediumMedium>HeadlineMediumMedium / Page Header / 28px</HeadlineMediumMedium>
      </TypographyItem>
      <TypographyItem>
        <HeadlineExtraSmallMedium>HeadlineExtraSmallMedium / Section Header /20px</HeadlineExtraSmallMedium>
      </TypographyItem>
      <TypographyItem>
        <BodyLargeMedium>{'BodyLargeMedium / Subhead & Card title/ 18px'}</BodyLargeMedium>
      </TypographyItem>
      <TypographyItem>
        <BodyMediumRegular>BodyMediumRegular / Body / 16px</BodyMediumRegular>
      </TypographyItem>
      <TypographyItem>
        <BodySmallRegular>BodySmallRegular / subtext / 14px</BodySmallRegular>
      </TypographyItem>
      <TypographyItem>
        <FootnoteRegular>FootnoteRegular / Fine Print / Footnote / 12px</FootnoteRegular>
      </TypographyItem>
    </TypographyWalk>
  );
}

export default { title: 'Vesk Design System', component: AllVariations } satisfies StoryKind;

export const TypographyAllVariations: Story = { name: 'Typography - All Variations' };
