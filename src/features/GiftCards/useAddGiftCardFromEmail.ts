import { navigate } from '@/services/navigation/navigation';

export function useAddGiftCardFromEmail() {
  return { addGiftCardFromEmail: (giftCardCode: string) => navigate('AddGiftCardScreen', { giftCardCode }) };
}
