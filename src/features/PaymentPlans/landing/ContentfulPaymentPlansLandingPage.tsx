import { StyleSheet, View } from 'react-native';

import { usePageFailureSheet } from '@/components/sheets/useContactSupportSheet';
import { PlaceHolderLoader } from '@/components/skeletons/PlaceHolderLoader';
import { veskColors } from '@/design/theme/veskColors';
import { BackArrowButton } from '@/features/Content/programPage/BackArrowButton';
import { ProgramPageAssembler } from '@/features/Content/programPage/ProgramPageAssembler';
import { useContentfulComposePageBycodeId } from '@/services/content/useContentEntries';
import { testIDs } from '@/shared/testIDs';

import { PaymentPlansLandingPageHeader } from './PaymentPlansLandingPageHeader';

export function ContentfulPaymentPlansLandingPage() {
  const [page, error] = useContentfulComposePageBycodeId({ codeId: 'paymentplans', pageType: 'programPage' });
  usePageFailureSheet(Boolean(error));

  return (
    <View style={styles.page} testID={testIDs.screens.contentfulPaymentPlansLandingPage}>
      <PaymentPlansLandingPageHeader />
      {page ? (
        <ProgramPageAssembler data={page} />
      ) : (
        <View style={styles.page}>
          <PlaceHolderLoader shape="ProviderProfile" />
          <BackArrowButton />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden', backgroundColor: veskColors.white } });
