import { showGiftCard } from './showInWallet';
import { AddGiftCardFromEmailDialog } from './trays/AddGiftCardFromEmailDialog';
import { useOpenTray } from './trays/useOpenTray';

export function useAddGiftCardFromEmail() {
  const openTray = useOpenTray();
  return {
    addGiftCardFromEmail: (giftCardCode: string) =>
      openTray('success', ({ close }) => (
        <AddGiftCardFromEmailDialog giftCardCode={giftCardCode} onClose={close} onSuccess={showGiftCard} />
      )),
  };
}
