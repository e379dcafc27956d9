import { Banner, BannerDetailLabel, BannerDetailTitle, BannerDivider, BannerHeader } from '@/components/banners/Banner';
import type { Story, StoryKind } from '@/debug/catalogue/stories';

export default { title: 'Atoms' } satisfies StoryKind;

export const BannerAtom: Story<Record<'bannerHeader' | 'bannerDetailTitle' | 'bannerDetailLabel', string>> = {
  name: 'Banner',
  args: { bannerHeader: 'Welcome Back', bannerDetailTitle: 'Points', bannerDetailLabel: '100' },
  render: ({ bannerHeader, bannerDetailTitle, bannerDetailLabel }) => (
    <Banner>
      <BannerHeader style={{ paddingBottom: 16 }}>{bannerHeader}</BannerHeader>
      <BannerDivider style={{ marginBottom: 16 }} />
      <BannerDetailTitle>{bannerDetailTitle}</BannerDetailTitle>
      <BannerDetailLabel>{bannerDetailLabel}</BannerDetailLabel>
    </Banner>
  ),
};
