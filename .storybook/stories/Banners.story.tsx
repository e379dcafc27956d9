import type { ComponentType } from 'react';
import { View } from 'react-native';

import { Banner, BannerDetailLabel, BannerDetailTitle, BannerHeader } from '@/components/banners/Banner';
import type { Story, StoryKind } from '@/debug/catalogue/stories';

export default { title: 'Banners' } satisfies StoryKind;

const BannerCardDecorator = (Story: ComponentType) => (
  <View style={{ padding: 16 }}>
    <View style={{ width: 200, height: 100 }}>
      <Story />
    </View>
  </View>
);

const numberControl = { control: { type: 'number' } } as const;

export const PageBanner: Story = {
  name: 'Page Banner',
  render: () => (
    <Banner>
      <View style={{ width: '100%', height: 50 }} />
    </Banner>
  ),
};

export const PageBannerCard: Story<{ pageBannerTitle: string; pageBannerContent: number }> = {
  name: 'Page Banner Card',
  decorators: [BannerCardDecorator],
  args: { pageBannerTitle: 'Points', pageBannerContent: 11 },
  argTypes: { pageBannerContent: numberControl },
  render: ({ pageBannerTitle, pageBannerContent }) => (
    <Banner>
      <BannerDetailTitle>{pageBannerTitle}</BannerDetailTitle>
      <BannerDetailLabel>{pageBannerContent}</BannerDetailLabel>
    </Banner>
  ),
};

export const PageBannerCards: Story<{ pageBannerTitle: string; points: number; rewards: number }> = {
  name: 'PageBanner w/ Cards',
  args: { pageBannerTitle: 'Hello, World!', points: 100, rewards: 2 },
  argTypes: { points: numberControl, rewards: numberControl },
  render: ({ pageBannerTitle, points, rewards }) => (
    <Banner>
      <BannerHeader style={{ paddingBottom: 16 }}>{pageBannerTitle}</BannerHeader>
      <View style={{ flexDirection: 'row', gap: 24, paddingTop: 16 }}>
        <BannerDetailLabel>Points {points}</BannerDetailLabel>
        <BannerDetailLabel>Rewards {rewards}</BannerDetailLabel>
      </View>
    </Banner>
  ),
};
