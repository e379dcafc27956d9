import { address } from '@/platform/address';
import { navigate } from '@/services/navigation/navigation';

declare global {
  var vesk: { navigate: typeof navigate; openLink: (url: string) => void } | undefined;
}

/** Lets a developer or a test reach any page from the console: `vesk.navigate('ArticleScreen', { slug })`. */
export function offerDeveloperHandle() {
  globalThis.vesk = { navigate, openLink: address.receive };
}
