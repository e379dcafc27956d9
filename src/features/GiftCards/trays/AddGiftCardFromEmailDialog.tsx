import { PlaceHolderLoader } from '@/components/skeletons/PlaceHolderLoader';
import { centsToValue } from '@/features/GiftCards/giftCardOverview';
import type { AddedGiftCard } from '@/features/GiftCards/operations';
import { getGiftCardImage } from '@/shared/format/giftCardImages';
import { testIDs } from '@/shared/testIDs';

import { ShareSuccessDialog } from './results';

type AddGiftCardFromEmailDialogProps = {
  /** Absent while it is being added. */
  card?: AddedGiftCard;
  onClose: () => void;
};

export function AddGiftCardFromEmailDialog({ card, onClose }: AddGiftCardFromEmailDialogProps) {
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
