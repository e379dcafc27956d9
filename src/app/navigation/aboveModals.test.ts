import { DefaultTheme } from '@/design/theme/DefaultTheme';

import { optionsAboveModals } from './aboveModals';
import { routes } from './routes';

jest.mock('@/platform/os', () => ({ isIOS: true, isAndroid: false }));

const context = {
  theme: DefaultTheme,
  screenOptions: () => ({}),
  authenticationScreenOptions: () => ({}),
  onGuestGiftCardAddedComplete: () => {},
};

test.each([
  [
    ['AppTabsNavigator', 'ArticleScreen', 'WebViewScreen'],
    ['card', 'modal'],
  ],
  [
    ['AppTabsNavigator', 'CheckInNavigator', 'ArticleScreen', 'PdfViewScreen'],
    ['transparentModal', 'fullScreenModal', 'modal'],
  ],
  [
    ['GetStartedScreen', 'QrScannerScreen', 'GetStartedScreen', 'LoginPhoneNumberPasswordScreen'],
    ['card', 'transparentModal', 'fullScreenModal'],
  ],
])('on iOS no page of %j opens behind a modal', (names, presentations) => {
  const stack = names.map((name, index) => ({ name, key: String(index) }));
  const navigation = { goBack: () => {}, getState: () => ({ routes: stack }) };
  const options = stack.slice(1).map((route) => optionsAboveModals(routes, context, { navigation, route }));

  expect(options.map(({ presentation = 'card' }) => presentation)).toEqual(presentations);
});
