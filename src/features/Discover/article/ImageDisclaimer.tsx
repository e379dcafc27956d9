import type { RichTextNode } from '@vesk/content/types';

import { RichText } from '@/components/content/RichText';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { FootnoteRegular } from '@/design/typography/elements';

type ImageDisclaimerProps = {
  disclaimer?: RichTextNode | null;
  textColor?: string | null;
  testID?: string;
};

/** The small print in the corner of an article's main picture. */
export function ImageDisclaimer({ disclaimer, textColor, testID }: ImageDisclaimerProps) {
  const { Support } = useElements().theme.Color.Text.Neutral;
  const style = { color: textColor || Support, lineHeight: 18, textAlign: 'right' } as const;
  return (
    <RichText
      richText={disclaimer}
      customRenderNodeOptions={{
        paragraph: (_, children) => <FootnoteRegular style={style}>{children}</FootnoteRegular>,
      }}
      testID={testID}
    />
  );
}
