import type { OnLinkNavigation } from '@/components/content/useEntryHyperlinkPressHandler';
import { useLinking } from '@/services/linking/LinkingContext';
import { navigate } from '@/services/navigation/navigation';
import { isPdfUrl } from '@/shared/format/urls';

/** Follows a link in an editor's text. A PDF document opens in the app, where it can be shared. */
export function useOpenLink(pdfScreen: 'PdfViewScreen' | 'WebViewScreen' = 'PdfViewScreen'): OnLinkNavigation {
  const { openURL } = useLinking();
  return (url, title) =>
    isPdfUrl(url) ? navigate(pdfScreen, { uri: url, showShareButton: true, title }) : openURL(url);
}
