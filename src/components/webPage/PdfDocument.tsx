import { FullScreenLoader } from '@/components/fullScreen/FullScreenLayout';
import { useToast } from '@/components/toast/ToastProvider';
import { PdfView } from '@/platform/pdf';
import { openUrl } from '@/services/linking/openUrl';
import { logError, toJson } from '@/services/logging/log';

import { useReload } from './useReload';

/** A PDF document that fills its page. */
export function PdfDocument({ uri, title }: { uri: string; title?: string }) {
  const { showToast } = useToast();
  const { key, onFailure } = useReload();

  const reportError = (error: unknown) => {
    onFailure();
    const text = toJson(error);
    logError('PdfViewScreen', { tags: { component: 'PdfViewScreen', uri, error: text } });
    showToast({ text: "We're sorry something went wrong.", variant: 'warning' });
  };

  return (
    <PdfView
      key={key}
      uri={uri}
      title={title}
      loader={<FullScreenLoader />}
      onPressLink={(url) =>
        void openUrl(url).catch((refusal) => logError(refusal, { tags: { component: 'PdfViewScreen' } }))
      }
      onError={reportError}
    />
  );
}
