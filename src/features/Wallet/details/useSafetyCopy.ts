import { LegalPageCodeID } from '@/services/content/codeIds';
import { useContentfulContentByCodeId } from '@/services/content/useContentEntries';
import type { SafetyCopy } from '@/services/wallet/historyItemDetails';

/** The safety texts under a visit's details. They are fetched unless the caller has them already. */
export function useSafetyCopy(given?: SafetyCopy): SafetyCopy | undefined {
  const [answer] = useContentfulContentByCodeId({
    codeId: LegalPageCodeID.serevoPrescribingInfo,
    contentType: 'blockTopBottomCopy',
    skipQuery: Boolean(given),
  });
  return given ?? answer?.items[0]?.fields;
}
