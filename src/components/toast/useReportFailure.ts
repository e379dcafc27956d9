import { logError } from '@/services/logging/log';

import { useToast } from './ToastProvider';

/** For what the member asked for and did not get: logs the error, and says in a toast that something went wrong. */
export function useReportFailure() {
  const { showToast } = useToast();

  return (error: unknown, tags: { component: string; action: string }) => {
    logError(error, { tags });
    showToast({ text: "We're sorry something went wrong.", variant: 'warning' });
  };
}
