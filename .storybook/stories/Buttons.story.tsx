import type { ReactNode } from 'react';
import { View } from 'react-native';

import { ContainedButton, type ContainedButtonProps } from '@/components/buttons/ContainedButton';
import { TransparentButton } from '@/components/buttons/TransparentButton';
import { action, type Story, type StoryKind } from '@/debug/catalogue/stories';

import { LabelledItem, PaddingDecorator } from '../decorators';

export default { title: 'Buttons', decorators: [PaddingDecorator(16)] } satisfies StoryKind;

type Args = {
  buttonTitle: string;
  onClick: () => void;
};

const args: Args = { buttonTitle: 'Press Me!', onClick: action('button pressed!') };

const OnBlack = ({ children }: { children: ReactNode }) => (
  <View style={{ backgroundColor: 'black', padding: 16 }}>{children}</View>
);

export const ContainedButtonComponent: Story<Args> = {
  name: 'Contained Button',
  args,
  render: ({ buttonTitle, onClick }) => {
    const button = (props?: ContainedButtonProps) => (
      <ContainedButton title={buttonTitle} onPress={onClick} {...props} />
    );
    return (
      <View>
        <LabelledItem label="Dark">{button()}</LabelledItem>
        <LabelledItem label="Disabled">{button({ disabled: true })}</LabelledItem>
        <LabelledItem label="Dark Loading">{button({ loading: true })}</LabelledItem>
        <LabelledItem label="Light">{button({ variant: 'alternate' })}</LabelledItem>
        <LabelledItem label="Light Loading">{button({ variant: 'alternate', loading: true })}</LabelledItem>
      </View>
    );
  },
};

export const ContainedButtonOutlined: Story<Args> = {
  name: 'Contained Button - Outlined',
  args,
  render: ({ buttonTitle, onClick }) => {
    const button = (props?: ContainedButtonProps) => (
      <ContainedButton type="outline" title={buttonTitle} onPress={onClick} {...props} />
    );
    return (
      <View>
        <LabelledItem label="Dark">{button()}</LabelledItem>
        <LabelledItem label="Dark Loading">{button({ loading: true })}</LabelledItem>
        <LabelledItem label="Light">
          <OnBlack>{button({ variant: 'alternate' })}</OnBlack>
        </LabelledItem>
        <LabelledItem label="Light Loading">
          <OnBlack>{button({ variant: 'alternate', loading: true })}</OnBlack>
        </LabelledItem>
      </View>
    );
  },
};

export const TransparentButtonComponent: Story<Args> = {
  name: 'Transparent Button',
  args,
  render: ({ buttonTitle, onClick }) => (
    <View>
      <LabelledItem label="Dark">
        <TransparentButton title={buttonTitle} onPress={onClick} />
      </LabelledItem>
      <LabelledItem label="Light">
        <OnBlack>
          <TransparentButton variant="alternate" title={buttonTitle} onPress={onClick} />
        </OnBlack>
      </LabelledItem>
    </View>
  ),
};
