import { address } from '@/platform/address';
import { ENV } from '@/services/config/environments';
import { navigate } from '@/services/navigation/navigation';

declare global {
  var vesk: { navigate: typeof navigate; openLink: (url: string) => void } | undefined;
}

/** Lets a developer or a test reach any page from the console. */
if (ENV !== 'production') globalThis.vesk = { navigate, openLink: address.receive };
