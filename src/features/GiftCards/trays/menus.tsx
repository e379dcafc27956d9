import { View } from 'react-native';

import { CirclePlusIcon, CreditCardIcon, GiftIcon3, TrashCanIcon3 } from '@/assets/icons/giftCardIcons';
import { testIDs } from '@/shared/testIDs';

import { Dialog, DialogOption } from './Dialog';

type Actions<Name extends string> = Record<Name | 'onClose', () => void>;

const ids = testIDs.wallet;

export function AddGiftCardDialog(props: Actions<'onAddWithCodePress' | 'onPurchaseNewCardPress'>) {
  return (
    <Dialog title="Add a Gift Card" onClose={props.onClose} closeTestID={ids.giftCardAddModalCloseButton}>
      <View>
        <DialogOption
          icon={CirclePlusIcon}
          title="Add with gift card code"
          onPress={props.onAddWithCodePress}
          testId={ids.giftCardAddExistingCard}
        />
        <DialogOption
          icon={CreditCardIcon}
          title="Purchase a new gift card"
          hint="Available on the web"
          onPress={props.onPurchaseNewCardPress}
          testId={ids.giftCardPurchaseCard}
        />
      </View>
    </Dialog>
  );
}

export function ManageGiftCardDialog(props: Actions<'onSendPress' | 'onRemovePress'>) {
  return (
    <Dialog title="Manage Gift Card" onClose={props.onClose}>
      <View>
        <DialogOption
          icon={GiftIcon3}
          title="Send as Gift"
          onPress={props.onSendPress}
          testId={ids.giftCardOverflowSendAsGift}
        />
        <DialogOption
          icon={TrashCanIcon3}
          title="Remove this card"
          isDestructive
          onPress={props.onRemovePress}
          testId={ids.giftCardOverflowRemove}
        />
      </View>
    </Dialog>
  );
}
