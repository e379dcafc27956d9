import { DialogCard } from '@/components/cards/DialogCard';
import type { Story, StoryKind } from '@/debug/catalogue/stories';

import { PaddingDecorator } from '../decorators';

export default { title: 'Components' } satisfies StoryKind;

export const Dialog: Story<{ label: string }> = {
  name: 'Dialog Card',
  decorators: [PaddingDecorator(16)],
  args: { label: 'Your wallet history will be shown here' },
  render: ({ label }) => <DialogCard label={label} />,
};
