import type { Story, StoryKind } from '@/debug/catalogue/stories';

import { PaddingDecorator } from '../../decorators';
import * as nodes from './richTextMocks';
import { RichTextSample, sampleArgs, sampleArgTypes, type SampleArgs } from './RichTextSample';

export default { title: 'Rich Text', decorators: [PaddingDecorator(24)] } satisfies StoryKind;

const richText = nodes.buildRichText([
  ...nodes.headers,
  nodes.boldUnderlinedItalicSectionHeader,
  nodes.sectionHeaderWithLineBreak,
  nodes.boldUnderlinedItalicParagraph,
  nodes.paragraphWithLineBreak,
  nodes.longerParagraph,
  nodes.hyperlink,
  nodes.entryHyperlink,
  nodes.textWithLink,
  nodes.textWithEntryLink,
  nodes.list('unordered-list'),
  nodes.list('ordered-list'),
  nodes.table,
]);

export const RichTextComponent: Story<SampleArgs> = {
  name: 'Rich Text',
  args: sampleArgs,
  argTypes: sampleArgTypes,
  render: (args) => <RichTextSample {...args} richText={richText} />,
};
