import { openUrl } from '@/services/linking/openUrl';
import { toWebAddress } from '@/shared/format/urls';

/** Practices type their addresses themselves, so nothing but a web page is opened. */
export async function openPracticeLink(typed: string) {
  const address = toWebAddress(typed);
  if (!address) throw new Error('The address is no web page');
  await openUrl(address);
}
