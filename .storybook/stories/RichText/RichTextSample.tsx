import type { RichTextNode } from '@vesk/content/types';
import { ScrollView, View } from 'react-native';

import { RichText, type RichTextOptions } from '@/components/content/RichText';

export type SampleArgs = {
  backgroundColor?: string;
  styleSheet?: RichTextOptions['styleSheet'];
};

export const sampleArgs: SampleArgs = {
  backgroundColor: '#fff',
  styleSheet: {
    text: { color: '#00004C' },
    'heading-1': {},
    'heading-2': {},
    'heading-3': {},
    paragraph: {},
    listWrapperStyle: { marginBottom: 30, marginTop: 20 },
    listLineStyle: { marginTop: 10 },
    linkStyle: {},
  },
};

export const sampleArgTypes = {
  backgroundColor: { control: 'color', description: 'Background color of the container' },
  styleSheet: { control: 'object' },
} as const;

export const RichTextSample = ({
  backgroundColor = '#fff',
  styleSheet = {},
  ...options
}: SampleArgs & RichTextOptions & { richText: RichTextNode }) => (
  <ScrollView>
    <View style={{ backgroundColor }}>
      <RichText styleSheet={styleSheet} {...options} />
    </View>
  </ScrollView>
);
