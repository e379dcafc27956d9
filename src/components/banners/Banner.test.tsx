import { render, screen } from '@testing-library/react-native';

import { Banner, BannerDetailLabel, BannerHeader } from './Banner';

test('a banner takes one of its two styles, and its texts can be read on it', () => {
  render(
    <Banner testID="banner" style={{ paddingTop: 0 }} contentContainerStyle={{ paddingLeft: 0 }}>
      <BannerHeader>Points</BannerHeader>
      <BannerDetailLabel>100</BannerDetailLabel>
    </Banner>,
  );
  expect(screen.getByTestId('banner')).toHaveStyle({
    backgroundColor: '#111111',
    paddingTop: 0,
    paddingLeft: 24,
  });
  for (const text of ['Points', '100']) {
    expect(screen.getByText(text)).toHaveStyle({ color: '#ffffff' });
  }
});
