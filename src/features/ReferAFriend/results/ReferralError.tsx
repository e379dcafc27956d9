import type { ReactElement } from 'react';
import { StyleSheet, View, type LayoutRectangle } from 'react-native';

import { ErrorInfoIcon } from '@/assets/icons/errorIcons';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { useDimensions } from '@/design/layout/DimensionsProvider';
import { veskColors } from '@/design/theme/veskColors';
import { HeadlineExtraSmallMedium, HeadlineMediumPrimaryMedium } from '@/design/typography/elements';
import { Typography } from '@/design/typography/presets';
import { backToProgramPage } from '@/features/ReferAFriend/backToProgramPage';
import { continueToVesk } from '@/features/ReferAFriend/continueToVesk';
import { useReferAFriendSegmentEvents } from '@/features/ReferAFriend/useReferAFriendSegmentEvents';
import { VESK_SUPPORT } from '@/services/config/links';
import { openPhoneCall } from '@/services/linking/openUrl';
import { logError, toJson } from '@/services/logging/log';
import { useOnMount } from '@/shared/hooks/useOnMount';
import { testIDs } from '@/shared/testIDs';

import { ResultFrame, RING_COLOR } from './ResultFrame';

type ReferralErrorProps = {
  loadingSpinnerLayout?: LayoutRectangle;
  friendlyError: string | ReactElement;
  /** For the referring member: no support line, and the button leads back to the program page. */
  alternateError?: boolean;
};

export function ReferralError({ loadingSpinnerLayout, friendlyError, alternateError }: ReferralErrorProps) {
  const { isSmallDevice } = useDimensions();
  useOnMount(useReferAFriendSegmentEvents().trackFriendAlreadyAMemberWideScale);

  const title = (
    <HeadlineMediumPrimaryMedium accessibilityRole="header" adjustsFontSizeToFit numberOfLines={1} style={styles.title}>
      Vesk Refer a Friend
    </HeadlineMediumPrimaryMedium>
  );
  const rest = (
    <>
      <View style={[styles.box, isSmallDevice && styles.tightBox]}>
        <ErrorInfoIcon color={veskColors.white} />
        {typeof friendlyError === 'string' ? (
          <HeadlineExtraSmallMedium role="alert" adjustsFontSizeToFit numberOfLines={4} style={styles.text}>
            {friendlyError}
          </HeadlineExtraSmallMedium>
        ) : (
          friendlyError
        )}
      </View>
      <View style={styles.bottom}>
        {!alternateError && <SupportLine />}
        <ContainedButton
          variant="alternate"
          skipTitleCasing
          title={alternateError ? 'OK' : 'Continue to Vesk'}
          onPress={alternateError ? backToProgramPage : continueToVesk}
        />
      </View>
    </>
  );

  return (
    <ResultFrame
      loadingSpinnerLayout={loadingSpinnerLayout}
      groups={[{ content: title }, { content: rest, style: styles.rest }]}
      testID={testIDs.referAFriend.assignmentError}
    />
  );
}

const callSupport = () =>
  openPhoneCall(VESK_SUPPORT.phoneForCalling).catch((error) =>
    logError('ContactCustomerSupportCallError', {
      tags: { component: 'ReferralAssignmentError', action: 'handlePhonePressFailure', error: toJson(error) },
    }),
  );

const SupportLine = () => (
  <Typography preset="body-L-regular" accessibilityRole="link" onPress={callSupport} style={styles.text}>
    Still need help? Contact Vesk Customer support at{' '}
    <Typography preset="body-L-regular" style={[styles.text, styles.underlined]}>
      {VESK_SUPPORT.phone.replaceAll(' ', '\u00a0')}
    </Typography>
  </Typography>
);

const styles = StyleSheet.create({
  title: { marginTop: 8, textAlign: 'center', color: RING_COLOR },
  rest: { flexGrow: 1, paddingTop: 16, gap: 16 },
  box: {
    marginVertical: 'auto',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 16,
    paddingVertical: 36,
    backgroundColor: 'rgba(31, 31, 31, 0.45)',
  },
  tightBox: { paddingVertical: 16 },
  bottom: { marginHorizontal: 32, gap: 15 },
  text: { textAlign: 'center', color: veskColors.white },
  underlined: { textDecorationLine: 'underline' },
});
