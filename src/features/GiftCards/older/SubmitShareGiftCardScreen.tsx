import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { CheckIcon } from '@/assets/icons/featureIcons';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { useToast } from '@/components/toast/ToastProvider';
import { useDimensions } from '@/design/layout/DimensionsProvider';
import { useTheme } from '@/design/theme/ThemeProvider';
import { BodyLargeMedium, BodyMediumRegular, HeadlineSmallPrimaryMedium } from '@/design/typography/elements';
import { useGiftCardActions } from '@/features/GiftCards/giftCardActions';
import { showWallet } from '@/features/GiftCards/showInWallet';
import { useOpenTray } from '@/features/GiftCards/trays/useOpenTray';
import { logError, logInfo } from '@/services/logging/log';
import { useFromHere } from '@/services/navigation/useFromHere';
import { useRouteParams } from '@/services/navigation/useRouteParams';
import { replayClasses } from '@/services/replay/replayClasses';
import { useSingleFlight } from '@/shared/hooks/useSingleFlight';
import { testIDs } from '@/shared/testIDs';

const tagged = (action: string) => ({ tags: { component: 'SubmitShareGiftCardScreen', action } });
const ids = testIDs.giftCards;
const NOT_SENT = 'Email could not be sent. Please try again';

export function SubmitShareGiftCardScreen() {
  const { emailAddress, giftCard } = useRouteParams('SubmitShareGiftCardScreen');
  const { wallet } = useTheme();
  const actions = useGiftCardActions('background');
  const openTray = useOpenTray();
  const { showToast } = useToast();
  const navigation = useNavigation();
  const fromHere = useFromHere();
  const [failure, setFailure] = useState<string>();

  const [send, isSending] = useSingleFlight(async () => {
    Keyboard.dismiss();
    // A link may have named a card that isn't the member's.
    setFailure(giftCard ? undefined : NOT_SENT);
    if (!giftCard) return logError(new Error('No gift card to share'), tagged('onSubmitShareGiftCard'));

    const outcome = await actions.send(giftCard.id, emailAddress);
    if (outcome.isToldByLaterPress) return;
    if (!outcome.ok) {
      if (outcome.refusal) logError(outcome.refusal, tagged('GiftCardShareError'));
      logError(outcome.error, tagged('onSubmitShareGiftCard'));
      if (!navigation.isFocused()) return showToast({ text: outcome.text, variant: 'warning' });
      return setFailure(outcome.refusal ? NOT_SENT : outcome.text);
    }
    logInfo('GiftCardShared', tagged('giftCardShared'));
    fromHere(showWallet);
    openTray('olderSuccess', ({ close }) => <SuccessTray emailAddress={outcome.value} onClose={close} />, {
      news: `sent ${giftCard.id}`,
    });
  });

  return (
    <View
      style={[styles.screen, { backgroundColor: wallet.banner.alternate.backgroundColor }]}
      testID={testIDs.screens.submitShareGiftCard}
    >
      <HeadlineSmallPrimaryMedium accessibilityRole="header" style={{ color: wallet.header.alternate.titleColor }}>
        Share Gift Card
      </HeadlineSmallPrimaryMedium>
      <View fsClass={replayClasses.mask}>
        <BodyMediumRegular style={[styles.text, { color: wallet.giftCard.label }]}>
          {`This gift card will be removed from your wallet and sent to ${emailAddress}.`}
        </BodyMediumRegular>
      </View>
      {failure && (
        <BodyMediumRegular
          accessibilityRole="alert"
          style={[styles.text, { color: wallet.giftCard.warning }]}
          testID={`${ids.ShareCardSendGiftCardButton}-error`}
        >
          {failure}
        </BodyMediumRegular>
      )}
      <ContainedButton
        title="Send Gift Card"
        type="outline"
        variant="alternate"
        loading={isSending}
        onPress={() => send()}
        style={styles.send}
        testID={ids.ShareCardSendGiftCardButton}
      />
    </View>
  );
}

function SuccessTray({ emailAddress, onClose }: { emailAddress: string; onClose: () => void }) {
  const { isSmallDevice } = useDimensions();
  return (
    <View style={styles.tray}>
      <CheckIcon color="black" width={30} height={30} />
      <BodyLargeMedium>Success!</BodyLargeMedium>
      <View style={[styles.recipient, { marginHorizontal: isSmallDevice ? 40 : 8 }]} fsClass={replayClasses.mask}>
        <BodyMediumRegular style={styles.text}>{`Gift card sent to ${emailAddress}`}</BodyMediumRegular>
      </View>
      <ContainedButton
        title="Close"
        type="outline"
        onPress={onClose}
        style={styles.close}
        testID={ids.ShareCardSuccessModalCloseButton}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', gap: 16, paddingTop: 24, paddingHorizontal: 32 },
  text: { lineHeight: 24, textAlign: 'center' },
  send: { width: '60%', marginTop: 84 },
  tray: { alignItems: 'center', gap: 14, paddingTop: 36 },
  recipient: { marginBottom: 46 },
  close: { width: '80%' },
});
