import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CONTACT_SUPPORT_TEXT, usePageFailureSheet } from '@/components/sheets/useContactSupportSheet';
import { PlaceHolderLoader } from '@/components/skeletons/PlaceHolderLoader';
import { veskColors } from '@/design/theme/veskColors';
import { BackArrowButton } from '@/features/Content/programPage/BackArrowButton';
import { ProgramPageAssembler } from '@/features/Content/programPage/ProgramPageAssembler';
import { useContentfulSegmentEvents } from '@/features/Content/useContentfulSegmentEvents';
import { useContentfulComposePageBycodeId } from '@/services/content/useContentEntries';
import { useWhen } from '@/shared/hooks/useWhen';
import { testIDs } from '@/shared/testIDs';

export function ContentfulReferAFriendScreen() {
  const [page, error] = useContentfulComposePageBycodeId({ codeId: 'referafriend', pageType: 'programPage' });
  const { trackContentfulContentErrorOnPage } = useContentfulSegmentEvents();
  const { top } = useSafeAreaInsets();

  usePageFailureSheet(Boolean(error));
  useWhen(error, () => {
    trackContentfulContentErrorOnPage({
      activator: 'ContentfulReferAFriendScreen content failed to load',
      text: CONTACT_SUPPORT_TEXT,
      screenName: 'ContentfulReferAFriendScreen',
    });
  });

  return (
    <View style={[styles.band, { paddingTop: top }]} testID={testIDs.screens.contentfulReferAFriendScreen}>
      {page ? (
        <ProgramPageAssembler data={page} />
      ) : (
        <View style={styles.skeleton}>
          <PlaceHolderLoader shape="ProviderProfile" />
          <BackArrowButton />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { flex: 1, backgroundColor: 'black' },
  skeleton: { flex: 1, overflow: 'hidden', backgroundColor: veskColors.white },
});
