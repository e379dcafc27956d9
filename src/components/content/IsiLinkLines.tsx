import type { RichTextField } from '@vesk/content/types';
import type { ReactElement, ReactNode } from 'react';
import { Pressable } from 'react-native';

import { RichText, type HyperlinkPress } from './RichText';
import type { RichTextStyleSheet } from './richTextElements';

export type LineProps = {
  children: ReactNode;
  isUnderlined?: boolean;
  testID?: string;
};

type IsiLinkLinesProps = {
  templates: RichTextField[];
  /** Draws one paragraph. */
  renderLine: (line: LineProps) => ReactElement;
  fillNames: (text: string) => string;
  onPress: (press: Pick<HyperlinkPress, 'url' | 'linkText'>) => void;
  styleSheet?: RichTextStyleSheet;
  testID: string;
};

const SAFETY_INFORMATION = '#isi';

/**
 * The lines that lead from a product's name to its safety information. A paragraph without links is
 * one link as a whole.
 */
export const IsiLinkLines = ({ templates, renderLine, fillNames, onPress, styleSheet, testID }: IsiLinkLinesProps) =>
  templates.map(({ json, links }, index) => (
    <RichText
      key={index}
      richText={json}
      links={links?.entries.hyperlink}
      lostLinkUrl={SAFETY_INFORMATION}
      styleSheet={styleSheet}
      customRenderTextOption={fillNames}
      onEntryHyperlinkPress={onPress}
      customRenderNodeOptions={{
        paragraph: ({ content = [] }, children) =>
          content.length === 1 ? (
            <Pressable
              accessibilityRole="link"
              onPress={() => onPress({ url: SAFETY_INFORMATION, linkText: content[0]?.value ?? '' })}
              testID={`${testID}-pressable-paragraph`}
            >
              {renderLine({ children, isUnderlined: true })}
            </Pressable>
          ) : (
            renderLine({ children, testID: `${testID}-paragraph` })
          ),
      }}
      testID={testID}
    />
  ));
