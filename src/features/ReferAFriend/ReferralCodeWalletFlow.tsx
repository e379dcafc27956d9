import type { CardKind } from '@/components/walletCard/cardTypes';

/** The entry at the right end of a wallet section's title. */
export function ReferralCodeWalletFlow(_: { type?: CardKind }) {
  return null;
}
