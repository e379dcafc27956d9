import * as nodes from '@vesk/cms-helpers/richTextSamples';

import type { RichTextOptions } from '@/components/content/RichText';
import type { ParagraphPreset } from '@/components/content/richTextElements';
import type { Story, StoryKind } from '@/debug/catalogue/stories';
import { Typography } from '@/design/typography/presets';

import { PaddingDecorator } from '../../decorators';
import { RichTextSample, sampleArgs, sampleArgTypes, type SampleArgs } from './RichTextSample';

export default { title: 'Rich Text', decorators: [PaddingDecorator(24)] } satisfies StoryKind;

const richText = nodes.buildRichText([
  ...nodes.headers,
  nodes.boldUnderlinedItalicHeader,
  nodes.headerWithLineBreak,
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

const paragraphPresets: Record<string, ParagraphPreset | undefined> = {
  none: undefined,
  bodySRegular: 'body-S-regular',
  bodyXLRegular: 'body-XL-regular',
  graphikHeadlineChangeWithWidth: { s: 'headline-M-graphik', m: 'headline-L-graphik', l: 'headline-XL-graphik' },
};

const customRenderers: Record<string, RichTextOptions['customRenderNodeOptions']> = {
  none: undefined,
  paragraphCaptionSRegular: {
    paragraph: (_, children) => <Typography preset="caption-S-regular">{children}</Typography>,
  },
  Heading1Bold: {
    'heading-1': (_, children) => (
      <Typography
        component="h1"
        preset={{ s: 'headline-M-petersburg', m: 'headline-M-petersburg', l: 'headline-L-petersburg' }}
        style={{ fontWeight: 'bold' }}
      >
        {children}
      </Typography>
    ),
  },
};

type DeprecatedArgs = {
  paragraphPreset?: string;
  customRenderNodeOptions?: string;
} & SampleArgs;

export const DeprecatedRichTextComponent: Story<DeprecatedArgs> = {
  name: 'Deprecated Rich Text',
  args: { ...sampleArgs, paragraphPreset: 'none', customRenderNodeOptions: 'none' },
  argTypes: {
    ...sampleArgTypes,
    paragraphPreset: { control: 'select', options: Object.keys(paragraphPresets) },
    customRenderNodeOptions: { control: 'select', options: Object.keys(customRenderers) },
  },
  render: ({ paragraphPreset = 'none', customRenderNodeOptions = 'none', ...args }) => (
    <RichTextSample
      {...args}
      richText={richText}
      paragraphPreset={paragraphPresets[paragraphPreset]}
      customRenderNodeOptions={customRenderers[customRenderNodeOptions]}
    />
  ),
};
