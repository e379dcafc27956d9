import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';

import { ErrorInfoIconInverse } from '@/assets/icons/errorIcons';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodyMediumRegular } from '@/design/typography/elements';
import { callVeskSupport } from '@/services/support/callVeskSupport';
import { testIDs } from '@/shared/testIDs';

import { useNotificationBottomSheet } from './NotificationBottomSheetProvider';

/** One sentence, whose `link` calls member support. */
export type SupportWording = {
  lead: string;
  link: string;
  rest?: string;
};

const LOAD_FAILED: SupportWording = {
  lead: 'We encountered an error when loading this page. Please try again below or',
  link: 'contact support.',
};

/** What the sheet says, for the events that report it. */
export const supportText = ({ lead, link, rest = '' }: SupportWording) => `${lead} ${link}${rest}`;

export const CONTACT_SUPPORT_TEXT = supportText(LOAD_FAILED);

/** Gives the function that tells of a failure. `onLeave` runs once, however the member leaves the sheet. */
export function useContactSupportSheet({ lead, link, rest }: SupportWording) {
  const { theme } = useElements();
  const { showNotification } = useNotificationBottomSheet();

  return function showContactSupportSheet(onLeave?: () => void) {
    const call = () => {
      // The second tap of a double tap would leave the page behind, too.
      if (!hide()) return;
      onLeave?.();
      callVeskSupport();
    };

    const hide = showNotification({
      showOnRender: true,
      contentHeight: 350,
      gestureInteractionEnabled: true,
      icon: <ErrorInfoIconInverse color={theme.Color.Container.Status['Error medium 3']} />,
      sheetText: (
        <BodyMediumRegular style={styles.text}>
          {`${lead}\u00a0`}
          <BodyMediumRegular accessibilityRole="link" onPress={call} style={styles.link}>
            {link}
          </BodyMediumRegular>
          {rest}
        </BodyMediumRegular>
      ),
      ctaButtonProps: {
        title: 'ok',
        type: 'contained',
        variant: 'primary',
        testID: testIDs.notificationBottomSheet.emailPreferencesButton,
      },
      onClose: onLeave,
    });
    return hide;
  };
}

type PageFailure = { onLeave?: () => void; wording?: SupportWording };

/** Tells that this page has failed, for as long as that is so and she is on the page. */
export function usePageFailureSheet(hasFailed: boolean, { onLeave, wording = LOAD_FAILED }: PageFailure = {}) {
  const isSeen = useIsFocused();
  const showSheet = useContactSupportSheet(wording);
  const show = useEffectEvent(() => showSheet(onLeave));

  useEffect(() => {
    if (!hasFailed || !isSeen) return;
    const hide = show();
    return () => void hide();
  }, [hasFailed, isSeen]);
}

const styles = StyleSheet.create({
  text: { textAlign: 'center', lineHeight: 24, marginBottom: 32 },
  link: { textDecorationLine: 'underline' },
});
