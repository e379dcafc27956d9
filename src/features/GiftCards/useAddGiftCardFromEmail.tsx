import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';

import { logOutcome, useGiftCardActions } from './giftCardActions';
import { formatGiftCardCode } from './giftCardOverview';
import { showGiftCard } from './showInWallet';
import { AddGiftCardFromEmailDialog } from './trays/AddGiftCardFromEmailDialog';
import { renderGiftCardError } from './trays/results';
import { useOpenTray } from './trays/useOpenTray';

/** Adds the card of a link, and tells how that went. */
export function useAddGiftCardFromEmail() {
  const openTray = useOpenTray();
  const { add } = useGiftCardActions();
  const navigation = useNavigation();
  // A second request for one of these would be refused, and its error would cover the success.
  const knownCodes = useRef(new Map<string, 'adding' | 'added'>());

  const addGiftCardFromEmail = async (giftCardCode: string) => {
    const code = formatGiftCardCode(giftCardCode);
    const known = knownCodes.current.get(code);
    if (known === 'added') return;
    openTray('success', ({ close }) => <AddGiftCardFromEmailDialog onClose={close} />);
    if (known === 'adding') return;

    knownCodes.current.set(code, 'adding');
    const outcome = await add(code);
    knownCodes.current.delete(code);
    logOutcome('addGiftCardFromEmail', outcome);
    if (!outcome.ok) return openTray('error', renderGiftCardError(outcome.text));

    // Once that tray has gone the card may be removed, and added by its link again.
    const holdWhileShown = () => {
      knownCodes.current.set(code, 'added');
      return () => void knownCodes.current.delete(code);
    };
    openTray('success', ({ close }) => (
      <AddGiftCardFromEmailDialog key={code} card={outcome.value} onShow={holdWhileShown} onClose={close} />
    ));
    // Elsewhere the tray is enough: the wallet lives as long as the tabs, and must not lead away at her next visit.
    if (navigation.isFocused()) showGiftCard(outcome.value.id);
  };

  return { addGiftCardFromEmail };
}
