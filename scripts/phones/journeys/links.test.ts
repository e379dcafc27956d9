import { openPhone } from './fixtures';

const link = 'com.vesk.beta://article/double-points';
const title = 'Double Points Are Back';

test('a link opens the closed app at its page', async () => {
  const phone = await openPhone('jordan', { launchUrl: link });
  await phone.waitFor(title);
});

test('a link opens its page in the running app', async () => {
  const phone = await openPhone();
  phone.openLink(link);
  await phone.waitFor(title);
});
