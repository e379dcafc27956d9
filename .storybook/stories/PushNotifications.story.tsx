import { Button, View } from 'react-native';

import { OFFERS_PRIMER_HEIGHT, OffersPrimerHeader, OffersPrimerTray } from '@/components/offersPrimer/OffersPrimer';
import { useBottomTray } from '@/components/trays/BottomTrayProvider';
import { action, type Story, type StoryKind } from '@/debug/catalogue/stories';
import { usePushNotifications } from '@/services/push/PushNotificationsProvider';

export default { title: 'Push Notifications' } satisfies StoryKind;

export const OffersPrimer: Story<{ onDismiss: () => void; onAllow: () => void }> & { title: string } = {
  title: 'Offers Primer Tray',
  args: { onDismiss: action('onDismiss'), onAllow: action('onAllow') },
  render: ({ onDismiss, onAllow }) => (
    <View style={{ flex: 1, justifyContent: 'flex-end' }}>
      <View style={{ height: 550 }}>
        <OffersPrimerHeader />
        <OffersPrimerTray dismiss={onDismiss} allow={onAllow} />
      </View>
    </View>
  ),
};

function PrimerOpener() {
  const { showBottomTray } = useBottomTray();
  const { requestPermissions, openSettings, permissionsResult } = usePushNotifications();

  const showPrimer = () =>
    showBottomTray({
      height: OFFERS_PRIMER_HEIGHT,
      hideHandle: true,
      renderHeader: () => <OffersPrimerHeader />,
      renderContent: ({ dismiss }) => (
        <OffersPrimerTray dismiss={() => dismiss()} allow={() => dismiss(() => void requestPermissions())} />
      ),
    });

  return (
    <View style={{ padding: 16, gap: 16 }}>
      <Button title="Show the primer" onPress={showPrimer} />
      <Button title="Open the settings" onPress={openSettings} />
      <Button title={`Permission: ${permissionsResult}`} disabled />
    </View>
  );
}

export const OffersPrimerInTray: Story = { render: () => <PrimerOpener /> };
