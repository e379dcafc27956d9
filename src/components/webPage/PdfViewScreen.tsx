import { FullScreenError } from '@/components/fullScreen/FullScreenLayout';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { isWebUrl } from '@/shared/format/urls';

import { PageFrame } from './PageFrame';
import { PdfDocument } from './PdfDocument';
import { SharingOverlay, useShareButton } from './useShareButton';

export type PdfViewScreenParams = {
  uri: string;
  showShareButton?: boolean;
  title?: string;
};

export function PdfViewScreen({ route }: { route: { params: PdfViewScreenParams } }) {
  const { uri, showShareButton, title } = route.params;
  const { Color } = useElements().theme;
  const backgroundColor = Color['Section bg'].Neutral.Static.White;
  const isAllowed = isWebUrl(uri);
  const isSharing = useShareButton({ uri, title, showShareButton: showShareButton && isAllowed, backgroundColor });

  if (!isAllowed) return <FullScreenError />;

  return (
    <PageFrame>
      <PdfDocument uri={uri} title={title} />
      {isSharing && <SharingOverlay color={Color.Icon.Neutral.Inverted} />}
    </PageFrame>
  );
}
