import { ScrollView } from 'react-native';

import type { Story, StoryKind } from '@/debug/catalogue/stories';
import { PointsCapErrors } from '@/features/Wallet/details/notices';

import { PaddingDecorator } from '../decorators';
import { mockPointsCapErrors } from './pointsCapMocks';

export default { title: 'Wallet', decorators: [PaddingDecorator(16)] } satisfies StoryKind;

const notice = (withheldByProgramme?: number) => (
  <ScrollView>
    <PointsCapErrors
      errors={mockPointsCapErrors}
      isPatientTransaction
      totalPointsWithheldByUniversalPointsCap={withheldByProgramme}
    />
  </ScrollView>
);

export const PointsCapErrorsComponent: Story = { name: 'Points Cap Errors', render: () => notice() };
export const PointsCapErrorsForUniversalPointsCap: Story = () => notice(2);
