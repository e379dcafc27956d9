import { useQuery } from '@apollo/client/react';

import { useBottomTray } from '@/components/trays/BottomTrayProvider';
import { useMissingProviderLog } from '@/features/Provider/useMissingProviderLog';
import { isAndroid } from '@/platform/os';
import { graphql } from '@/services/graphql/programme';

import { RequestConsultationSuccess, type RequestConsultationSuccessProps } from './RequestConsultationSuccess';

const PROVIDER_NAME_QUERY = graphql(`
  query Provider($slug: String!) {
    locationPublicProfileBySlug(slug: $slug) {
      id
      displayName
      profileSlug
      avatarUrl
    }
  }
`);

function useProvider({ providerSlug }: { providerSlug: string }) {
  const { data, loading, error } = useQuery(PROVIDER_NAME_QUERY, {
    variables: { slug: providerSlug },
    fetchPolicy: 'cache-and-network',
  });
  const provider = data?.locationPublicProfileBySlug;
  useMissingProviderLog('RequestFormScreen', { isMissing: !loading && !provider, error, providerSlug });
  return { provider };
}

/** `onClose` is for the tray's "Close" alone, not for dragging it away. */
export function useRequestConsultationSuccess(providerSlug: string, onClose: () => void) {
  const { provider } = useProvider({ providerSlug });
  const { showBottomTray } = useBottomTray();

  const showRequestConsultationSuccess = (fields: RequestConsultationSuccessProps['fields']) =>
    showBottomTray({
      height: isAndroid ? 440 : 420,
      news: `consultation ${providerSlug}`,
      renderContent: ({ dismiss }) => (
        <RequestConsultationSuccess
          fields={fields}
          providerDisplayName={provider?.displayName}
          providerAvatarUrl={provider?.avatarUrl}
          dismiss={() => {
            onClose();
            dismiss();
          }}
        />
      ),
    });

  return { showRequestConsultationSuccess, isProviderReady: Boolean(provider) };
}
