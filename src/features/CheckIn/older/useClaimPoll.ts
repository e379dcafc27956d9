import type { ApolloClient } from '@apollo/client';
import { useLazyQuery } from '@apollo/client/react';
import { useRef } from 'react';

import { CLAIMED_PROMOTION_FRAGMENT, type CheckInPromotion } from '@/features/CheckIn/documents';
import { whileSessionLasts } from '@/services/auth/whileSessionLasts';
import { isHalfAnswered } from '@/services/graphql/createApolloClient';
import { noteChange } from '@/services/graphql/freshnessLink';
import { graphql } from '@/services/graphql/programme';
import { refreshWallet } from '@/services/wallet/refreshWallet';
import { useInterval } from '@/shared/hooks/useInterval';

const POLL_INTERVAL_MS = 1500;
const TOLERATED_FAILURES = 5;
const UNSEEN_POLLS = 40;

const CLAIM_REQUEST_QUERY = graphql(
  `
    query optInPromotionClaimRequest($input: ID!) {
      optInPromotionClaimRequest(id: $input) {
        __typename
        ... on OptInPromotionClaimCompleted {
          id
          promotion {
            ...ClaimedPromotion
          }
        }
        ... on OptInPromotionClaimFailed {
          id
          reason
        }
        ... on OptInPromotionClaimPending {
          id
        }
      }
    }
  `,
  [CLAIMED_PROMOTION_FRAGMENT],
);

function useLazyOptInPromotionClaimRequest() {
  const [run, { data, loading, error }] = useLazyQuery(CLAIM_REQUEST_QUERY, { fetchPolicy: 'no-cache' });
  return [run, { claimRequestData: data, claimRequestLoading: loading, claimRequestError: error }] as const;
}

/** The offer of a claim is the member's also where she has left the check-in, and belongs into her wallet. */
export async function followUnseenClaim(client: ApolloClient, input: string) {
  for (let poll = 0; poll < UNSEEN_POLLS; poll++) {
    // The claim is nobody else's, so a logout ends this too.
    await whileSessionLasts(new Promise((resolve) => setTimeout(resolve, POLL_INTERVAL_MS)));
    const request = client.query({ query: CLAIM_REQUEST_QUERY, variables: { input }, fetchPolicy: 'no-cache' });
    const answer = await request.catch((error: unknown) => ({ error, data: undefined }));
    const outcome = answer.data?.optInPromotionClaimRequest?.__typename;
    if (outcome === 'OptInPromotionClaimFailed') return;
    if (outcome === 'OptInPromotionClaimCompleted' || isHalfAnswered(answer.error)) {
      noteChange();
      return refreshWallet(client);
    }
  }
}

type Listeners = {
  onCompleted: (promotion: CheckInPromotion) => void;
  onClaimFailed: (reason?: string | null) => void;
  /** The server can't be asked, or its answer can't be read. */
  onGiveUp: (error: Error, action: string) => void;
};

/** Asks how a claim stands for as long as there is an id. Each tick acts on the answer to the one before. */
export function useClaimPoll(processingId: string | null, { onCompleted, onClaimFailed, onGiveUp }: Listeners) {
  const [request, { claimRequestData, claimRequestLoading, claimRequestError }] = useLazyOptInPromotionClaimRequest();
  const failures = useRef(0);

  function getStatusUpdate() {
    if (claimRequestLoading || processingId === null) return;
    // The next tick finds a failure in `claimRequestError`.
    request({ variables: { input: processingId } }).catch(() => {});

    if (claimRequestError) {
      failures.current += 1;
      if (failures.current <= TOLERATED_FAILURES) return;
      failures.current = 0;
      return onGiveUp(claimRequestError, 'claimRequestError');
    }
    if (!claimRequestData) return;
    const claim = claimRequestData.optInPromotionClaimRequest;
    if (!claim) onGiveUp(new Error('The answer holds no claim'), 'getStatusUpdate');
    else if (claim.__typename === 'OptInPromotionClaimFailed') onClaimFailed(claim.reason);
    else if (claim.__typename === 'OptInPromotionClaimCompleted') {
      noteChange();
      onCompleted(claim.promotion);
    }
  }

  useInterval(getStatusUpdate, processingId === null ? null : POLL_INTERVAL_MS);
}
