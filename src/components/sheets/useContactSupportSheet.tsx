import { StyleSheet } from 'react-native';

import { ErrorInfoIconInverse } from '@/assets/icons/errorIcons';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodyMediumRegular } from '@/design/typography/elements';
import { callVeskSupport } from '@/services/support/callVeskSupport';
import { testIDs } from '@/shared/testIDs';

import { useNotificationBottomSheet } from './NotificationBottomSheetProvider';

const APOLOGY = 'We encountered an error when loading this page. Please try again below or';
const LINK = 'contact support.';

/** What the sheet says, for the events that report it. */
export const CONTACT_SUPPORT_TEXT = `${APOLOGY} ${LINK}`;

/** Gives the function that tells of a page that failed to load. `onLeave` runs once, however the member leaves the sheet. */
export function useContactSupportSheet() {
  const { theme } = useElements();
  const { showNotification, hideNotification } = useNotificationBottomSheet();

  return function showContactSupportSheet(onLeave?: () => void) {
    const leave = () => {
      hideNotification();
      onLeave?.();
    };
    const call = () => {
      leave();
      callVeskSupport();
    };

    showNotification({
      showOnRender: true,
      contentHeight: 350,
      gestureInteractionEnabled: true,
      icon: <ErrorInfoIconInverse color={theme.Color.Container.Status['Error medium 3']} />,
      sheetText: (
        <BodyMediumRegular style={styles.text}>
          {`${APOLOGY}\u00a0`}
          <BodyMediumRegular accessibilityRole="link" onPress={call} style={styles.link}>
            {LINK}
          </BodyMediumRegular>
        </BodyMediumRegular>
      ),
      ctaButtonProps: {
        title: 'ok',
        type: 'contained',
        variant: 'primary',
        testID: testIDs.notificationBottomSheet.emailPreferencesButton,
      },
      onClose: leave,
    });
  };
}

const styles = StyleSheet.create({
  text: { textAlign: 'center', lineHeight: 24, marginBottom: 32 },
  link: { textDecorationLine: 'underline' },
});
