import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CloseIcon } from '@/assets/icons/CloseIcon';
import { CheckIcon } from '@/assets/icons/featureIcons';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { useToast } from '@/components/toast/ToastProvider';
import { HorizontalMargins } from '@/design/layout/layout';
import { veskColors } from '@/design/theme/veskColors';
import { Typography } from '@/design/typography/presets';
import { useGiftCardActions, type WalletRefresh } from '@/features/GiftCards/giftCardActions';
import { logInfo } from '@/services/logging/log';
import { useIsMounted } from '@/shared/hooks/useIsMounted';
import { useSingleFlight } from '@/shared/hooks/useSingleFlight';
import { testIDs } from '@/shared/testIDs';

type RemoveTrayContentProps = {
  giftCard: { id: string };
  refresh?: WalletRefresh;
  dismiss: () => void;
  onRemove?: () => void;
};

export function RemoveTrayContent({ giftCard, refresh = 'background', dismiss, onRemove }: RemoveTrayContentProps) {
  const actions = useGiftCardActions(refresh);
  const { showToast } = useToast();
  const isMounted = useIsMounted();
  const [removalState, setRemovalState] = useState<'inProgress' | 'removed' | 'error'>('inProgress');

  const [remove, isRemoving] = useSingleFlight(async () => {
    const outcome = await actions.remove(giftCard.id);
    if (outcome.isToldByLaterPress) return;
    if (outcome.ok) {
      setRemovalState('removed');
      onRemove?.();
      logInfo('GiftCardRemovedFromWallet', { tags: { component: 'RemoveTrayContent', action: 'removeGiftCard' } });
      dismiss();
    } else if (outcome.refusal && isMounted()) setRemovalState('error');
    else showToast({ text: outcome.text, variant: 'warning' });
  });

  return (
    <HorizontalMargins style={styles.column}>
      {removalState === 'inProgress' && (
        <View style={styles.texts}>
          <Typography preset="headline-M-petersburg" component="h2">
            Remove Gift Card
          </Typography>
          <Typography preset="body-M-regular" style={styles.text}>
            {'You will receive an email with the\noriginal gift card code.'}
          </Typography>
        </View>
      )}
      {removalState === 'removed' && (
        <View style={styles.texts}>
          <CheckIcon width={40} height={40} />
          <Typography preset="headline-M-petersburg" role="alert" style={[styles.text, styles.narrow]}>
            Your gift card has been removed
          </Typography>
        </View>
      )}
      {removalState === 'error' && (
        <View style={styles.texts}>
          <CloseIcon width={40} height={40} color={veskColors.black} />
          <Typography preset="body-M-regular" role="alert" style={[styles.text, styles.narrow]}>
            We&apos;re sorry something went wrong, please try again.
          </Typography>
        </View>
      )}
      <View style={styles.buttons}>
        {removalState === 'inProgress' && (
          <ContainedButton
            title="Remove Gift Card"
            loading={isRemoving}
            onPress={() => remove()}
            testID={testIDs.giftCards.RemoveModalRemoveButton}
          />
        )}
        <ContainedButton
          title={removalState === 'inProgress' ? 'Cancel' : 'Close'}
          type="outline"
          disabled={isRemoving}
          onPress={() => dismiss()}
          testID={testIDs.giftCards.RemoveModalCancelButton}
        />
      </View>
    </HorizontalMargins>
  );
}

const styles = StyleSheet.create({
  column: { height: 260, justifyContent: 'space-between' },
  texts: { alignItems: 'center', gap: 12, marginTop: 20 },
  text: { textAlign: 'center' },
  narrow: { maxWidth: 215 },
  buttons: { gap: 12 },
});
