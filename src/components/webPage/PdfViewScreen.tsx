import { StyleSheet, View } from 'react-native';

import { FullScreenError } from '@/components/fullScreen/FullScreenLayout';
import { useToast } from '@/components/toast/ToastProvider';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { PdfView } from '@/platform/pdf';
import { logError, toJson } from '@/services/logging/log';
import { isWebUrl } from '@/shared/format/urls';

import { SharingOverlay, useShareButton } from './useShareButton';

export type PdfViewScreenParams = {
  uri: string;
  showShareButton?: boolean;
  title?: string;
};

export function PdfViewScreen({ route }: { route: { params: PdfViewScreenParams } }) {
  const { uri, showShareButton, title } = route.params;
  const { Color } = useElements().theme;
  const { showToast } = useToast();
  const backgroundColor = Color['Section bg'].Neutral.Static.White;
  const isAllowed = isWebUrl(uri);
  const isSharing = useShareButton({ uri, title, showShareButton: showShareButton && isAllowed, backgroundColor });

  if (!isAllowed) return <FullScreenError />;

  const reportError = (error: unknown) => {
    const text = toJson(error);
    logError('PdfViewScreen', { tags: { component: 'PdfViewScreen', uri, error: text } });
    showToast({ text: "We're sorry something went wrong.", variant: 'warning' });
  };

  return (
    <View style={styles.screen}>
      <PdfView uri={uri} title={title} onError={reportError} />
      {isSharing && <SharingOverlay color={Color.Icon.Neutral.Inverted} />}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
