import type { Story, StoryKind } from '@/debug/catalogue/stories';
import { Typography, typographyPresets } from '@/design/typography/presets';

import { TypographyItem, TypographyWalk } from '../TypographyWalk';

function AllVariations() {
  return (
    <TypographyWalk>
      {typographyPresets.map((preset) => (
        <TypographyItem key={preset}>
          <Typography preset={preset}>{preset}</Typography>
        </TypographyItem>
      ))}
    </TypographyWalk>
  );
}

export default { title: 'Vesk Design System', component: AllVariations } satisfies StoryKind;

export const DeprecatedTypographyAllVariations: Story = {
  name: 'Deprecated Typography - All Variations',
};
