import { address } from '@/platform/address';

/** Hands an address to the system: a page, an e-mail address, a telephone number. */
export async function openUrl(url: string) {
  if (!(await address.canOpen(url))) throw `Can't open url ${url}, url not supported`;
  await address.open(url);
}

export const openPhoneCall = (number: string | number) => openUrl(`tel:${number}`);
