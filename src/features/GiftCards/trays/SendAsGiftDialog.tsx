import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyMediumRegular } from '@/design/typography/elements';
import { ContainedButton } from '@/features/GiftCards/ContainedButton';
import { logOutcome, useGiftCardActions } from '@/features/GiftCards/giftCardActions';
import { GiftCardSummary, type SummarizedCard } from '@/features/GiftCards/GiftCardSummary';
import { TextInput } from '@/features/GiftCards/TextInput';
import { useGiftCardsWalletSegmentEvents } from '@/features/GiftCards/useGiftCardsWalletSegmentEvents';
import { isValidEmail, readEmail } from '@/shared/format/contact';
import { useSingleFlight } from '@/shared/hooks/useSingleFlight';
import { testIDs } from '@/shared/testIDs';

import { Dialog } from './Dialog';

type SendAsGiftDialogProps = {
  giftCard: SummarizedCard & { id: string };
  initialEmail?: string;
  onClose: () => void;
  onError: (message: string, email: string) => void;
  onSuccess: (email: string, isRepeated?: boolean) => void;
};

export function SendAsGiftDialog({ giftCard, initialEmail = '', onClose, onError, onSuccess }: SendAsGiftDialogProps) {
  const { send } = useGiftCardActions();
  const { trackShareGiftCardError } = useGiftCardsWalletSegmentEvents();
  const [typed, setTyped] = useState(initialEmail);
  const email = readEmail(typed);
  const [message, setMessage] = useState<string>();

  const handleValidation = () => {
    if (isValidEmail(email)) return true;
    trackShareGiftCardError();
    setMessage(email ? 'Please enter a valid email address.' : 'Email is required');
    return false;
  };

  const [handleSubmit, isSending] = useSingleFlight(async () => {
    if (!handleValidation()) return;
    const outcome = await send(giftCard.id, email);
    if (outcome.isToldByLaterPress) return;
    logOutcome('shareGiftCard', outcome);
    if (outcome.ok) onSuccess(outcome.value, outcome.isRepeated);
    else onError(outcome.text, email);
  });

  return (
    <Dialog title="Send as Gift" onClose={onClose}>
      <GiftCardSummary {...giftCard} />
      <View style={styles.texts}>
        <BodyMediumRegular>
          Enter an email to send this gift card to someone. They will receive a code they can use to add the gift card
          to their Vesk Wallet.
        </BodyMediumRegular>
        <BodyMediumRegular style={styles.warning}>
          Sending this gift card will remove it from your Vesk Wallet.
        </BodyMediumRegular>
      </View>
      <TextInput
        label="Recipient Email"
        value={typed}
        onChangeText={(text) => {
          setTyped(text);
          setMessage(undefined);
        }}
        keyboardType="email-address"
        autoCapitalize="none"
        useBottomSheetInput
        readOnly={isSending}
        validationError={message}
        testID={testIDs.wallet.giftCardShareAsGiftInput}
      />
      <ContainedButton
        title="Share Gift Card"
        disabled={!email || Boolean(message) || isSending}
        loading={isSending}
        onPress={() => handleSubmit()}
        testID={testIDs.wallet.giftCardShareAsGiftButton}
      />
    </Dialog>
  );
}

const styles = StyleSheet.create({ texts: { gap: 12 }, warning: { fontStyle: 'italic' } });
