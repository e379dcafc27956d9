import { randomBytes } from 'node:crypto';

import { sendMessage } from '../outbox';
import { giftCardsOf } from './giftCards';
import { loggedIn, type Context, type Resolvers } from './types';

const NOT_VALID = {
  code: 'GIFT_CARD_CODE_NOT_VALID',
  message: 'Gift card code is not valid',
  friendlyMessage: 'This gift card code is not valid. Please check it and try again.',
};
const NOT_HELD = {
  code: 'GIFT_CARD_NOT_FOUND',
  message: 'Gift card not found',
  friendlyMessage: 'This gift card is no longer in your wallet.',
};
const NO_ADDRESS = { code: 'INVALID_INPUT', message: 'Not an address', friendlyMessage: 'Please enter a valid email.' };

const heldCard = (id: string, context: Context) => giftCardsOf(context).find((card) => card.id === id);
const withoutDashes = (code: string) => code.replaceAll('-', '');
const createGiftCode = () => `GG${randomBytes(7).toString('hex').toUpperCase()}`.replace(/.{4}(?!$)/g, '$&-');
const messageWith = (to: string, code: string) => ({ to, code, link: `com.vesk.beta://account/wallet/${code}` });

export const resolvers: Resolvers = {
  Query: { giftCard: (_, { id }, context) => heldCard(id, context) },
  Mutation: {
    giftCardCreate(_, { input }, { state, member }) {
      const { id } = loggedIn(member);
      const card = Object.values(state.giftCards).find(({ code }) => withoutDashes(code) === withoutDashes(input.code));
      if (!card || card.holderId) return { __typename: 'GiftCardCreateError', error: NOT_VALID };
      card.holderId = id;
      return { __typename: 'GiftCardCreateSuccess', giftcard: card };
    },
    giftCardRemove(_, { id }, context) {
      const card = heldCard(id, context);
      if (!card) return { __typename: 'GiftCardRemoveError', error: NOT_HELD };
      card.holderId = null;
      sendMessage(context.state, messageWith(loggedIn(context.member).emailAddress, card.code));
      return { __typename: 'GiftCardRemoveSuccess', success: true };
    },
    giftCardShare(_, { input: { id, email } }, context) {
      const card = heldCard(id, context);
      if (!card) return { __typename: 'GiftCardShareError', error: NOT_HELD };
      if (!/^\S+@\S+$/.test(email)) return { __typename: 'GiftCardShareError', error: NO_ADDRESS };
      card.holderId = null;
      card.code = createGiftCode();
      sendMessage(context.state, messageWith(email, card.code));
      return { __typename: 'GiftCardShareSuccess', success: true };
    },
  },
};
