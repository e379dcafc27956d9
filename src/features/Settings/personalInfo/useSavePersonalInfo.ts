import { useMutation } from '@apollo/client/react';

import { useToast } from '@/components/toast/ToastProvider';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { eventLabels } from '@/services/analytics/eventLabels';
import { AnalyticsActivators, AnalyticsConstants, AnalyticsExplainers } from '@/services/analytics/vocabulary';
import { readAnswer, VeskGeneralError } from '@/services/graphql/answers';
import { logError } from '@/services/logging/log';
import { birthdayTextToObject } from '@/shared/format/dates';

import { PERSONAL_INFO_QUERY, UPDATE_PROFILE_MUTATION } from './operations';
import { spellGender, type PersonalInfo } from './personalInfoForm';

/** Gives what sends the whole form and tells the member how that ended. It rejects where nothing was saved. */
export function useSavePersonalInfo(profileId: string) {
  const { track, identify } = useAnalytics();
  const { showToast } = useToast();
  const [update] = useMutation(UPDATE_PROFILE_MUTATION, { refetchQueries: [PERSONAL_INFO_QUERY] });

  const reportEdit = () =>
    track()?.siteNavigated({
      event: eventLabels({
        activator: AnalyticsActivators.profileInfoInput,
        explainer: AnalyticsExplainers.profileEditPersonalInformation,
        event_type: AnalyticsConstants.eventType.engagement,
        user_status: AnalyticsConstants.userStatus.loggedIn,
      }),
      site_type: AnalyticsConstants.siteType,
      navigation_type: AnalyticsConstants.navigationType.browse,
      event_source_url: AnalyticsConstants.screens.personalInfoScreen,
      user: { id: profileId, type: AnalyticsConstants.userType },
    });

  const send = async ({ firstName, lastName, gender, birthday, zipCode }: PersonalInfo) => {
    const input = { firstName, lastName, gender, zipCode, birthday: birthdayTextToObject(birthday) ?? undefined };
    const { data } = await update({ variables: { input } });
    readAnswer(data?.userUpdateProfile, 'UserUpdateProfileSuccess');
    identify({ vesk_first_name: firstName, vesk_last_name: lastName, vesk_gender: spellGender(gender) });
  };

  return async (info: PersonalInfo) => {
    reportEdit();
    await send(info).catch((error) => {
      logError(error, { tags: { component: 'PersonalInfoScreen', action: 'onSubmitPersonalInfo' } });
      showToast({
        text: "We're sorry something went wrong, please try again.",
        testID: 'personal-info-error-notification',
        variant: 'warning',
      });
      throw new VeskGeneralError({ code: 'Unknown', message: 'PersonalInfoScreen: Error updating profile' });
    });
    showToast({
      text: 'Your profile information was updated.',
      testID: 'personal-info-success-notification',
      variant: 'success',
    });
  };
}
