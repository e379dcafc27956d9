import { MultipleChoice, MultipleChoiceOption } from '@/components/inputs/MultipleChoice';
import { action, type Story, type StoryKind } from '@/debug/catalogue/stories';

import { FullScreenDecorator } from '../decorators';

export default { title: 'Atoms', decorators: [FullScreenDecorator] } satisfies StoryKind;

export const MultipleChoices: Story<{ selected: string; onChange: (option: string) => void }> = {
  name: 'Multiple Choices',
  args: { selected: '', onChange: action('selected') },
  render: ({ selected, onChange }) => (
    <MultipleChoice selected={selected} onChange={onChange}>
      <MultipleChoiceOption>Male</MultipleChoiceOption>
      <MultipleChoiceOption>Female</MultipleChoiceOption>
      <MultipleChoiceOption>Other</MultipleChoiceOption>
      <MultipleChoiceOption>Prefer not to say</MultipleChoiceOption>
    </MultipleChoice>
  ),
};
