import { useEffect, useEffectEvent } from 'react';

import { PlaceHolderLoader } from '@/components/skeletons/PlaceHolderLoader';
import { centsToValue } from '@/features/GiftCards/giftCardOverview';
import type { AddedGiftCard } from '@/features/GiftCards/operations';
import { getGiftCardImage } from '@/shared/format/giftCardImages';
import { testIDs } from '@/shared/testIDs';

import { ShareSuccessDialog } from './results';

type AddGiftCardFromEmailDialogProps = {
  /** Absent while it is being added. */
  card?: AddedGiftCard;
  /** Gives what is to be done when the dialog has gone. */
  onShow?: () => () => void;
  onClose: () => void;
};

export function AddGiftCardFromEmailDialog({ card, onShow, onClose }: AddGiftCardFromEmailDialogProps) {
  const show = useEffectEvent(() => onShow?.());
  useEffect(() => show(), []);

  if (!card) {
    return <PlaceHolderLoader shape="AddGiftCardByEmailLoader" testID={testIDs.giftCards.addGiftCardByEmailLoader} />;
  }
  return (
    <ShareSuccessDialog
      type="addedFromEmail"
      code={card.code ?? ''}
      descriptionValue={centsToValue(card.valueInCents)}
      cardBackgroundImageUrl={getGiftCardImage(card.imageUrl)}
      onClose={onClose}
    />
  );
}
