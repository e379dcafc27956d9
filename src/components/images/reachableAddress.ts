import { settings } from '@/services/config/settings';

const media = new URL(settings.pictures.mediaHost);
const hosts = [media.host, new URL(settings.pictures.sharedHost).host];

/** Beside the local back end there is no picture service, so it answers for that service's hosts, without https. */
export function reachableAddress(address: string) {
  if (media.protocol === 'https:' || !URL.canParse(address)) return address;
  const { host, pathname, search } = new URL(address);
  return hosts.includes(host) ? `${media.origin}${pathname}${search}` : address;
}
