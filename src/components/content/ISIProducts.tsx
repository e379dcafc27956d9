import type { RichTextField } from '@vesk/content/types';

import { VeskAccordion } from '@/components/accordions/ContentAccordion';
import { useToast } from '@/components/toast/ToastProvider';
import { H4 } from '@/design/typography/headings';
import { typographyStyles } from '@/design/typography/presets';
import { openUrl } from '@/services/linking/openUrl';

import { RichText } from './RichText';

type ISIProductsProps = {
  sections: { title: string; content?: RichTextField | null }[];
};

const styleSheet = { linkStyle: typographyStyles('caption-M-regular'), paragraph: { marginBottom: 16 } };

/** Products' safety texts, one open at a time; their links lead out of the app. */
export function ISIProducts({ sections }: ISIProductsProps) {
  const { showToast } = useToast();

  const open = ({ url }: { url: string }) => {
    openUrl(url).catch(() => showToast({ text: "We're sorry something went wrong.", variant: 'warning' }));
  };

  return (
    <VeskAccordion
      style={{ contentPaddingHorizontal: 10, iconStyle: { top: 18 } }}
      sections={sections.map(({ title, content }) => ({
        title: { source: <H4 font="graphik">{title}</H4> },
        description: {
          source: (
            <RichText
              richText={content?.json}
              links={content?.links?.entries.hyperlink}
              styleSheet={styleSheet}
              onHyperlinkPress={open}
              onEntryHyperlinkPress={open}
            />
          ),
        },
      }))}
    />
  );
}
