import { openPhone, testOn } from './fixtures';

test('over the referral limit, "Continue Anyway" leads to the share sheet', async () => {
  const phone = await openPhone('kay');
  await phone.open('ReferAFriendNavigator');
  await phone.press('invite-button');
  await phone.press('Continue Anyway');
  await phone.waitFor(() => phone.traces.shared.length);
});

testOn('ios')('a link that comes while the search filters are open opens its page above them', async () => {
  const phone = await openPhone();
  await phone.press('search-tab-button');
  await phone.open('SearchFilterScreen');
  await phone.waitFor('Filter Results');
  phone.openLink('com.vesk.beta://article/double-points');
  await phone.waitFor('Double Points Are Back');
  const pages = phone.views().filter(({ viewName }) => /^RNS(Modal)?Screen$/.test(viewName));
  expect(pages.at(-1)!.props.stackPresentation).toBe('fullScreenModal');
});
