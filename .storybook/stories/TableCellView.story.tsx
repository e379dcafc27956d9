import { ScrollView, View } from 'react-native';

import { TableCellView } from '@/components/lists/TableCellView';
import type { Story, StoryKind } from '@/debug/catalogue/stories';

export default { title: 'Molecules', component: TableCellView } satisfies StoryKind;

const status = { control: 'select', options: ['COMPLETED', 'PENDING', 'CANCELED', 'MIGRATED', 'DEFAULT'] } as const;

const args = {
  titleLeft1: '08.13.20',
  titleRight1: '+500',
  description1: 'Tremacor Employee Injection Day',
  status1: 'COMPLETED',
  titleLeft2: '08.20.20',
  titleRight2: '+300',
  description2: 'Ondira® Employee Injection Day',
  status2: 'PENDING',
};

export const TableCell: Story<typeof args> = {
  name: 'Table Cell View',
  args,
  argTypes: { status1: status, status2: status },
  render: (given) => (
    <ScrollView>
      <View style={{ marginHorizontal: 32 }}>
        <TableCellView
          titleLeft={given.titleLeft1}
          titleRight={given.titleRight1}
          description={given.description1}
          status={given.status1}
        />
      </View>
      <View style={{ marginHorizontal: 32 }}>
        <TableCellView
          titleLeft={given.titleLeft2}
          titleRight={given.titleRight2}
          description={given.description2}
          status={given.status2}
        />
      </View>
    </ScrollView>
  ),
};
