import { address } from '@/platform/address';
import { holdSecondTap } from '@/platform/secondTap';
import { settings } from '@/services/config/settings';

import { deeplinkPrefixes } from './links';

/** Editors and practices write these addresses: any other scheme could start any app on the phone, or open its files. */
const BEGINNINGS = ['http://', 'https://', 'mailto:', 'tel:', 'sms:', ...deeplinkPrefixes];

const isAllowed = (url: string) => BEGINNINGS.some((beginning) => url.toLowerCase().startsWith(beginning));

/** Hands an address to the system: a page, also one typed as "www.…", an e-mail address, a telephone number. */
export async function openUrl(typed: string) {
  const url = typed.replace(/^www\./i, 'https://$&');
  if (!isAllowed(url) || !(await address.canOpen(url))) throw `Can't open url ${url}, url not supported`;
  // The other app takes a moment to come.
  holdSecondTap();
  await address.open(url);
}

export const openPhoneCall = (number: string | number) => openUrl(`tel:${number}`);

type Place = {
  name: string;
  latitude: number;
  longitude: number;
};

export const openMapDirectionsUrl = ({ name, latitude, longitude }: Place) =>
  openUrl(`${settings.outsidePages.maps}?q=${encodeURIComponent(name)}&sll=${latitude},${longitude}`);
