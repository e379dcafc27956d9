import { useEffect, useRef } from 'react';
import { Button, View } from 'react-native';

import { ErrorInfoIconInverse } from '@/assets/icons/errorIcons';
import {
  NotificationBottomSheet,
  type NotificationBottomSheetHandle,
  type NotificationRequest,
} from '@/components/sheets/NotificationBottomSheet';
import type { Story, StoryKind } from '@/debug/catalogue/stories';
import { veskColors } from '@/design/theme/veskColors';

export default { title: 'Notification Bottom Sheet' } satisfies StoryKind;

const SAMPLE_LABEL = ' string';
const segmentValues = {
  triggerType: SAMPLE_LABEL,
  errorCode: SAMPLE_LABEL,
  errorReason: SAMPLE_LABEL,
  errorType: SAMPLE_LABEL,
  errorActivator: SAMPLE_LABEL,
  errorExplainer: SAMPLE_LABEL,
  screenName: SAMPLE_LABEL,
};

function SheetPage({ opensOnLoad, ...request }: NotificationRequest & { opensOnLoad?: boolean }) {
  const sheet = useRef<NotificationBottomSheetHandle>(null);

  useEffect(() => {
    if (opensOnLoad) sheet.current?.showNotification();
  }, [opensOnLoad]);

  return (
    <View style={{ flex: 1 }}>
      <Button title="Show Notification Bottom Sheet" onPress={() => sheet.current?.showNotification()} />
      <NotificationBottomSheet
        ref={sheet}
        gestureInteractionEnabled
        segmentValues={segmentValues}
        onClose={() => sheet.current?.hideNotification()}
        {...request}
      />
    </View>
  );
}

const callToAction = (title: string, name: string) =>
  ({ title, type: 'contained', variant: 'primary', testID: `notification-bottom-sheet-${name}-storybook` }) as const;

const connectionRequest: NotificationRequest = {
  icon: <ErrorInfoIconInverse color={veskColors.error50} />,
  sheetText: 'We’re having trouble connecting to Vesk. Please check your network connection and try again.',
  contentHeight: 280,
  ctaButtonProps: callToAction('Dismiss', 'network-connection'),
};

export const NotificationBottomSheetHideHeader: Story = {
  render: () => <SheetPage {...connectionRequest} hideHeader />,
};

export const NotificationBottomSheetNetworkConnection: Story = {
  render: () => <SheetPage {...connectionRequest} />,
};

export const NotificationBottomSheetNoIcon: Story = {
  render: () => (
    <SheetPage
      sheetText="This is a notification bottom sheet that has content but no icon."
      contentHeight={200}
      ctaButtonProps={callToAction('Dismiss Sheet', 'no-icon')}
    />
  ),
};

export const NotificationBottomSheetNoIconOrContent: Story = {
  render: () => <SheetPage contentHeight={125} ctaButtonProps={callToAction('Dismiss Sheet', 'no-content')} />,
};

export const NotificationBottomSheetOnPageLoad: Story = {
  render: () => (
    <SheetPage
      opensOnLoad
      icon={connectionRequest.icon}
      sheetText="This notification bottom sheet opens when the page loads."
      contentHeight={280}
      ctaButtonProps={callToAction('Dismiss', 'page-load')}
    />
  ),
};
