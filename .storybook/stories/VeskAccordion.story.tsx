import type { ReactNode } from 'react';
import { View } from 'react-native';

import { VeskAccordion } from '@/components/accordions/ContentAccordion';
import type { StoryKind } from '@/debug/catalogue/stories';
import { Typography } from '@/design/typography/presets';

export default { title: 'Components' } satisfies StoryKind;

const Words = ({ children, isBold = false }: { children: ReactNode; isBold?: boolean }) => (
  <Typography preset={isBold ? 'body-S-bold' : 'body-S-regular'}>{children}</Typography>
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
                <View style={{ paddingHorizontal: 16 }}>
                  <Words>
                    You sure will! <Words isBold>The Double Points </Words>promotion can be combined with other offers and
                    gift cards.
                  </Words>
                </View>
              ),
            },
          },
        ]}
      />
    </View>
  );
}
