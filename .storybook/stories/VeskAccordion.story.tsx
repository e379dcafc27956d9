import { paragraph, richText, text } from '@vesk/content/richTextNodes';
import { View } from 'react-native';

import { VeskAccordion } from '@/components/accordions/ContentAccordion';
import { RichText } from '@/components/content/RichText';
import type { StoryKind } from '@/debug/catalogue/stories';
import { Typography } from '@/design/typography/presets';

export default { title: 'Components' } satisfies StoryKind;

const answer = richText(
  paragraph(
    'You sure will! ',
    text('The Double Points ', 'bold'),
    'promotion can be combined with other offers and gift cards.',
  ),
);

export function Accordion() {
  return (
    <View style={{ padding: 16 }}>
      <Typography preset="body-L-regular" style={{ paddingBottom: 32 }}>
        The accordion shows a header with content that expands. The content may be given as a string, a string of
        markdown or a component.
      </Typography>
      <Typography preset="body-S-regular">Expandable content as a string</Typography>
      <VeskAccordion
        accordionVariant="faq"
        sections={[
          {
            title: { source: 'What is the Double Points promotion?' },
            description: {
              source: 'Vesk Members can earn 2x points on Zephro®, Zephro® Plus, and Tenvara® treatments.',
            },
          },
        ]}
      />
      <Typography preset="body-S-regular" style={{ paddingTop: 24 }}>
        Expandable content as RichText
      </Typography>
      <VeskAccordion
        accordionVariant="faq"
        sections={[
          {
            title: {
              source: 'I have a gift card in my Vesk Wallet — if I use it, will I still earn Double Points?',
            },
            description: {
              source: (
                <RichText
                  richText={answer}
                  containerStyle={{ paddingHorizontal: 16 }}
                  paragraphPreset="body-S-regular"
                />
              ),
            },
          },
        ]}
      />
    </View>
  );
}
