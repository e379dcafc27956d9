import type { Brand, RichTextField } from '@vesk/content/types';
import type { ReactElement } from 'react';

import { useLinking } from '@/services/linking/LinkingContext';
import { navigate } from '@/services/navigation/navigation';
import { isPdfUrl } from '@/shared/format/urls';

import { useIsiTray } from './useIsiTray';

export type OnLinkNavigation = (url: string, linkText: string) => void;

type HandlerOptions = {
  /** For the tray. */
  brands?: Brand[];
  /** The tray's title is the first of them. */
  isiHeaderTemplate?: RichTextField[];
  /** Called before the tray opens. */
  onIsiSummaryClick?: () => void;
  /** Takes over every link but those to the safety information. */
  onPiClick?: OnLinkNavigation;
  renderModalContent?: (brands?: Brand[]) => ReactElement | null;
};

/** Where a link within safety information leads. */
export function useEntryHyperlinkPressHandler({
  brands,
  isiHeaderTemplate = [],
  onIsiSummaryClick,
  onPiClick,
  renderModalContent,
}: HandlerOptions) {
  const showIsiTray = useIsiTray();
  const { openURL } = useLinking();

  const handleEntryHyperlinkPress = ({ url, linkText }: { url?: string | null; linkText: string }) => {
    if (!url) return;
    if (url.includes('#isi')) {
      onIsiSummaryClick?.();
      showIsiTray({ title: isiHeaderTemplate, content: renderModalContent?.(brands) });
    } else if (onPiClick) {
      onPiClick(url, linkText);
    } else if (isPdfUrl(url)) {
      navigate('PdfViewScreen', { uri: url, showShareButton: true, title: linkText });
    } else {
      openURL(url);
    }
  };

  return { handleEntryHyperlinkPress };
}
