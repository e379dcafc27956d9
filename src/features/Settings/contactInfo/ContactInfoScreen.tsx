import { useQuery } from '@apollo/client/react';

import { VeskTextInput } from '@/components/inputs/VeskTextInput';
import { PageGate } from '@/components/states/PageGate';
import { Separator } from '@/features/Settings/Separator';
import { SettingsPage } from '@/features/Settings/SettingsPage';
import { ViewOurPrivacyStatement } from '@/features/Settings/ViewOurPrivacyStatement';
import { AnalyticsConstants } from '@/services/analytics/vocabulary';
import { navigate } from '@/services/navigation/navigation';
import { replayClasses } from '@/services/replay/replayClasses';
import { consumerOf } from '@/services/viewer/consumerOf';
import { formatPhoneNumberValue } from '@/shared/format/contact';
import { testIDs } from '@/shared/testIDs';

import { CONTACT_INFO_QUERY } from './operations';

const ids = testIDs.contactInfo;

export function ContactInfoScreen() {
  const { data, loading } = useQuery(CONTACT_INFO_QUERY, {
    fetchPolicy: 'network-only',
    nextFetchPolicy: 'cache-first',
  });

  return (
    <PageGate needs={consumerOf(data)} loading={loading} loaderTestID={ids.profileContactInfoLoader}>
      {({ emailAddress, phoneNumber, pendingPhoneNumber }) => (
        <SettingsPage top={14} testID={testIDs.screens.profileContactInfo} fsClass={replayClasses.mask}>
          <VeskTextInput
            title="Email Address"
            value={emailAddress ?? ''}
            onPress={() => navigate('UpdateEmailAddressScreen')}
            testID={ids.contactInfoEmailAddressField}
          />
          <Separator />
          <VeskTextInput
            title="Phone Number"
            value={formatPhoneNumberValue(phoneNumber ?? '')}
            message={
              pendingPhoneNumber ? `Pending verification to ${formatPhoneNumberValue(pendingPhoneNumber)}.` : undefined
            }
            onPress={() => navigate('UpdatePhoneNumberScreen')}
            testID={ids.contactInfoPhoneNumberField}
          />
          <Separator />
          <ViewOurPrivacyStatement
            pageVariant="primary"
            style={{ alignSelf: 'flex-start', marginTop: 24 }}
            linkPressSegmentSiteNavigated={{ screen: AnalyticsConstants.screens.contactInfoScreen }}
          />
        </SettingsPage>
      )}
    </PageGate>
  );
}
