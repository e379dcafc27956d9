import { render, screen } from '@testing-library/react-native';

import { PdfViewScreen } from './PdfViewScreen';
import { WebViewScreen } from './WebViewScreen';

const mockNavigation = { setOptions: jest.fn() };
const mockView = jest.fn((_props: object) => null);
jest.mock('@react-navigation/native', () => ({ useNavigation: () => mockNavigation }));
jest.mock('react-native-webview', () => ({ WebView: (props: object) => mockView(props) }));
jest.mock('react-native-pdf', () => (props: object) => mockView(props));
jest.mock('@/platform/webView', () => jest.requireActual('@/platform/webView/index.native'));
jest.mock('@/platform/pdf', () => jest.requireActual('@/platform/pdf/index.native'));

beforeEach(() => jest.clearAllMocks());

describe.each([WebViewScreen, PdfViewScreen])('on a phone %p', (Screen) => {
  const open = (uri: string) => render(<Screen route={{ params: { uri, showShareButton: true } }} />);

  it('shows an address of the web', () => {
    open('https://a.test/b.pdf');
    expect(mockView.mock.lastCall?.[0]).toMatchObject({ source: { uri: 'https://a.test/b.pdf' } });
  });

  it.each(['intent://a#Intent;end', 'file:///x#https://a/b.pdf', 'javascript:alert(1)'])(
    'neither shows nor shares %s',
    (uri) => {
      open(uri);
      screen.getByTestId('full-screen-error');
      expect(mockView).not.toHaveBeenCalled();
      expect(mockNavigation.setOptions).not.toHaveBeenCalled();
    },
  );
});
