import { ScrollView, View } from 'react-native';

import { HelpfulLinks } from '@/components/lists/HelpfulLinks';
import { action, type Story, type StoryKind } from '@/debug/catalogue/stories';
import { TrayHeader } from '@/features/Wallet/details/trayHeaders';
import { PointsTransactionsList } from '@/features/Wallet/points/PointsTransactionsList';
import { ProgressTracker, ProgressTrackerBar } from '@/features/Wallet/points/progressTrackers';

export default { title: 'Wallet Components' } satisfies StoryKind;

const inset = { padding: 16 };

export const Progress_tracker: Story = {
  render: () => (
    <ScrollView contentContainerStyle={{ gap: 24, paddingVertical: 16 }}>
      {[8, 10, 14, 24, 55, 77, 122, 241].map((value) => (
        <ProgressTracker key={value} value={value} />
      ))}
    </ScrollView>
  ),
};

export const Progress_tracker_bar: Story = {
  render: () => (
    <View style={inset}>
      <ProgressTrackerBar percentage={23} />
    </View>
  ),
};

export const Helpful_links: Story = {
  render: () => (
    <HelpfulLinks links={['How Vesk works', 'Kestrin progress'].map((title) => ({ title, onPress: action(title) }))} />
  ),
};

export const PointsTransactions: Story = {
  render: () => (
    <View style={inset}>
      <PointsTransactionsList
        pointsTransactions={[
          { date: '09.30.2022', name: 'Aurora Aesthetics', points: 200, status: 'Pending', onPress: action('Pending') },
          { date: '09.29.2022', name: 'Hudson Contour', points: 0, status: 'Cancelled', onPress: action('Cancelled') },
          { date: '03.04.2022', name: 'Aurora Aesthetics', points: -100, status: 'Completed' },
        ]}
      />
    </View>
  ),
};

export const Tray_header: Story = {
  render: () => (
    <View style={[inset, { gap: 32 }]}>
      <TrayHeader />
      <TrayHeader title="Gift card" onClose={action('Closed')} />
    </View>
  ),
};
