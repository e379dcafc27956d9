import { paragraph, richText } from '@vesk/content/richTextNodes';
import type { ComponentType } from 'react';
import { View } from 'react-native';

import { doNothing, type Story, type StoryKind } from '@/debug/catalogue/stories';
import { TreatmentHistoryItemDetailsScreen } from '@/features/Wallet/details/detailsScreens';
import {
  TreatmentHistoryItemSectionTable,
  TreatmentHistoryItemTrayContent,
  TreatmentHistoryItemTrayHeader,
} from '@/features/Wallet/details/parts';
import {
  TreatmentHistoryEmpty,
  TreatmentHistoryError,
  TreatmentHistoryItemsLoader,
} from '@/features/Wallet/history/TreatmentHistoryScreen';
import { settings } from '@/services/config/settings';
import type { DetailsRow, DetailsSection, HistoryItemDetailsParams } from '@/services/wallet/historyItemDetails';

const InsetDecorator = (Story: ComponentType) => (
  <View style={{ flex: 1, paddingVertical: 16 }}>
    <Story />
  </View>
);

export default { title: 'Treatment History', decorators: [InsetDecorator] } satisfies StoryKind;

const practice = 'Aurora Medical 1000200030 2040';
const section = (title: string, ...data: DetailsRow[]): DetailsSection => ({ title, data });
const visitOn = (date: string) => [section('Date', { label: date }), section('Location', { label: practice })];
const pointsEarned = { label: 'Points Earned', value: '200' };

export const Item_tray_header: Story = () => <TreatmentHistoryItemTrayHeader title="header text" onClose={doNothing} />;

export const Item_tray_content: Story = () => (
  <TreatmentHistoryItemTrayContent points={100} status="COMPLETED" data={visitOn('01.09.24')} />
);

export const Item_section_table: Story = () => (
  <TreatmentHistoryItemSectionTable
    status="COMPLETED"
    data={[
      section('Treatments', { label: settings.productNames.serevo, value: '200 Points' }),
      section('Offers Applied', { label: 'Appreciation Offer', value: '$1' }),
      section('Summary', pointsEarned, { label: 'Savings Applied', value: '$1' }),
    ]}
  />
);

const params: HistoryItemDetailsParams = {
  fields: { date: '01.17.24', practiceOrMigration: practice, value: 200, status: 'COMPLETED' },
  contentData: visitOn('01.17.24'),
  detailData: [
    section('Treatments', { label: 'Tenvara®', value: '200 Points' }),
    section('Offers Applied'),
    section('Summary', pointsEarned),
  ],
  awardPoint: [],
  isPatientTransaction: true,
  warningTotalPointsWithheldByUniversalPointsCap: null,
  contentfulContent: {
    topCopy: richText(paragraph('The combined use of these products has not been studied.')),
    bottomCopy: richText(
      paragraph('See the full Prescribing Information for SEREVO® Cosmetic, including Boxed Warning.'),
    ),
  },
};

export const Item_details_screen: Story = () => <TreatmentHistoryItemDetailsScreen route={{ params }} />;
export const List_empty: Story = () => <TreatmentHistoryEmpty />;
export const Items_loader: Story = () => <TreatmentHistoryItemsLoader />;
export const Error: Story = () => <TreatmentHistoryError />;
