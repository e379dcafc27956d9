import { StyleSheet, View } from 'react-native';

import { ContainedButton } from '@/components/buttons/ContainedButton';
import { useToast } from '@/components/toast/ToastProvider';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodyMediumRegular } from '@/design/typography/elements';
import { logOutcome, useGiftCardActions } from '@/features/GiftCards/giftCardActions';
import { useGiftCardsWalletSegmentEvents } from '@/features/GiftCards/useGiftCardsWalletSegmentEvents';
import { useSingleFlight } from '@/shared/hooks/useSingleFlight';
import { testIDs } from '@/shared/testIDs';

import { Dialog } from './Dialog';

type RemoveGCTrayContentProps = {
  giftCard: { id: string };
  dismiss: () => void;
  onRemove?: () => void;
  onError: (message: string) => void;
};

export function RemoveGCTrayContent({ giftCard, dismiss, onRemove, onError }: RemoveGCTrayContentProps) {
  const { Text, Border } = useElements().theme.Color;
  const red = Text.Status['Error medium 3'];
  const actions = useGiftCardActions();
  const { trackClickKeepInWalletCTA } = useGiftCardsWalletSegmentEvents();
  const { showToast } = useToast();

  const [remove, isRemoving] = useSingleFlight(async () => {
    const outcome = await actions.remove(giftCard.id);
    if (outcome.isToldByLaterPress) return;
    if (outcome.ok) {
      dismiss();
      showToast({ text: 'Gift card was removed.', variant: 'success' });
      onRemove?.();
    }
    logOutcome('removeGiftCardFromWallet', outcome);
    if (!outcome.ok) onError(outcome.text);
  });

  const keep = () => {
    trackClickKeepInWalletCTA();
    dismiss();
  };

  return (
    <Dialog title="Remove Gift Card" onClose={dismiss}>
      <BodyMediumRegular style={{ color: Text.Neutral.Support }}>
        This card can be added back at a later time using the gift card code or the link in the original gift card
        email.
      </BodyMediumRegular>
      <View style={[styles.buttons, { borderTopColor: Border.Neutral['Subtle 2'] }]}>
        <ContainedButton
          title="Keep in Wallet"
          disabled={isRemoving}
          onPress={keep}
          style={styles.button}
          testID={testIDs.giftCards.RemoveModalCancelButton}
        />
        <ContainedButton
          title="Remove from Wallet"
          type="outline"
          loading={isRemoving}
          onPress={() => remove()}
          style={[styles.button, { borderColor: red }]}
          titleStyle={{ color: red }}
          testID={testIDs.giftCards.RemoveModalRemoveButton}
        />
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: 12, paddingTop: 24, borderTopWidth: 1 },
  button: { height: 56, borderRadius: 8 },
});
