import { createStateMachine, type Submit } from '@/shared/forms/createStateMachine';
import { emailValidation, required } from '@/shared/forms/validation';

export const addGiftCardFormSchema = { giftCardCode: { rules: [required] } };

export const createAddGiftCardMachine = (onSubmit: Submit<{ giftCardCode: string }>) =>
  createStateMachine({
    name: 'add_gift_card_form',
    schema: addGiftCardFormSchema,
    initialContext: { fields: { giftCardCode: '' } },
    onSubmit,
  });

export const createShareGiftCardMachine = (onSubmit: Submit<{ emailAddress: string }>) =>
  createStateMachine({
    name: 'share_giftcard_form',
    schema: { emailAddress: emailValidation },
    initialContext: { fields: { emailAddress: '' } },
    onSubmit,
  });
