import { createContext, use, useState, type ReactNode } from 'react';

export type GuestGiftCardContextValue = {
  guestGiftCardFlowIsActive: boolean;
  giftCardCode: string | null;
  onGuestGiftCardAdded: (card: { giftCardCode: string }) => void;
  /** Ends the flow and forgets its code. */
  onGuestGiftCardAddedComplete: () => void;
};

export const GuestGiftCardContext = createContext<GuestGiftCardContextValue>({
  guestGiftCardFlowIsActive: false,
  giftCardCode: null,
  onGuestGiftCardAdded: () => {},
  onGuestGiftCardAddedComplete: () => {},
});

export const useGuestGiftCard = () => use(GuestGiftCardContext);

export function GuestGiftCardProvider({ children }: { children: ReactNode }) {
  const [giftCardCode, setCode] = useState<string | null>(null);
  const onGuestGiftCardAdded = (card: { giftCardCode: string }) => setCode(card.giftCardCode);
  const onGuestGiftCardAddedComplete = () => setCode(null);
  const guestGiftCardFlowIsActive = giftCardCode !== null;

  return (
    <GuestGiftCardContext
      value={{ guestGiftCardFlowIsActive, giftCardCode, onGuestGiftCardAdded, onGuestGiftCardAddedComplete }}
    >
      {children}
    </GuestGiftCardContext>
  );
}
