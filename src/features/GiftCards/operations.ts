import { graphql, type ResultOf } from '@/services/graphql/programme';

export const ADD_GIFT_CARD_TO_WALLET_MUTATION = graphql(`
  mutation giftCardCreate($code: String!) {
    giftCardCreate(input: { code: $code }) {
      __typename
      ... on GiftCardCreateSuccess {
        giftcard {
          id
          code
          displayName
          imageUrl
          valueInCents
          terms
          isisConnection {
            isis {
              id
              name
              isBoxedWarning
            }
          }
        }
      }
      ... on GiftCardCreateError {
        error {
          code
          message
          friendlyMessage
        }
      }
    }
  }
`);

type AddAnswer = ResultOf<typeof ADD_GIFT_CARD_TO_WALLET_MUTATION>['giftCardCreate'];
export type AddedGiftCard = NonNullable<Extract<AddAnswer, { __typename: 'GiftCardCreateSuccess' }>['giftcard']>;

export const REMOVE_GIFT_CARD_MUTATION = graphql(`
  mutation giftCardRemove($cardId: ID!) {
    giftCardRemove(id: $cardId) {
      __typename
      ... on GiftCardRemoveSuccess {
        success
      }
      ... on GiftCardRemoveError {
        error {
          code
          message
          friendlyMessage
        }
      }
    }
  }
`);

export const SHARE_GIFT_CARD_MUTATION = graphql(`
  mutation GiftCardShare($emailAddress: String!, $cardId: ID!) {
    giftCardShare(input: { email: $emailAddress, id: $cardId }) {
      __typename
      ... on GiftCardShareSuccess {
        success
      }
      ... on GiftCardShareError {
        error {
          code
          message
          friendlyMessage
        }
      }
    }
  }
`);

export const GIFT_CARD_LOOK_UP_QUERY = graphql(`
  query giftCardLookUp($code: ID!) {
    giftCard(id: $code) {
      id
      valueInCents
      displayName
      code
    }
  }
`);
