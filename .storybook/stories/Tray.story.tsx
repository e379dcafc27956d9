import { View } from 'react-native';

import { MultipleChoice, MultipleChoiceOption } from '@/components/inputs/MultipleChoice';
import { TrayLargeHeader } from '@/components/trays/TrayHeader';
import { action, type Story, type StoryKind } from '@/debug/catalogue/stories';
import { BirthdayPicker } from '@/features/Settings/personalInfo/BirthdayPicker';
import type { Birthday } from '@/shared/format/dates';

import { FullScreenDecorator } from '../decorators';

export default { title: 'Tray', decorators: [FullScreenDecorator] } satisfies StoryKind;

export const BirthdayPickerTray: Story<{ onClose: () => void; onSubmit: (birthday: Birthday) => void }> = {
  args: { onClose: action('Tray closed!'), onSubmit: action('Picker changed!') },
  render: ({ onClose, onSubmit }) => (
    <View style={{ width: '100%' }}>
      <TrayLargeHeader title="Birthday" onClose={onClose} />
      <BirthdayPicker birthday={{ month: 'JAN', day: 12 }} onSubmit={onSubmit} />
    </View>
  ),
};

const genders = ['Male', 'Female', 'Other', 'Prefer not to say'];

type MultipleChoiceTrayArgs = {
  onClose: () => void;
  onChange: (option: string) => void;
  selected: string;
};

export const MultipleChoiceTray: Story<MultipleChoiceTrayArgs> = {
  args: { onClose: action('Tray closed!'), onChange: action('selected'), selected: 'Male' },
  argTypes: { selected: { control: 'select', options: genders } },
  render: ({ onClose, onChange, selected }) => (
    <View style={{ width: '100%' }}>
      <TrayLargeHeader title="Gender" onClose={onClose} />
      <MultipleChoice selected={selected} onChange={onChange}>
        {genders.map((gender) => (
          <MultipleChoiceOption key={gender}>{gender}</MultipleChoiceOption>
        ))}
      </MultipleChoice>
    </View>
  ),
};
