import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { HtmlView, type BlockPlace } from '@/components/html/HtmlView';
import { BaseText } from '@/design/typography/BaseText';
import { testIDs } from '@/shared/testIDs';

type TermsAndConditionsHtmlParserProps = {
  html: string;
  textColor?: string;
  /** The marker of unordered items. */
  listStyleType?: ReactNode;
  'data-testid'?: string;
};

/** Terms whose lists are numbered and indented, up to three levels deep. */
export function TermsAndConditionsHtmlParser({
  html,
  textColor,
  listStyleType,
  'data-testid': base = testIDs.wallet.termsAndConditionsHtmlParser,
}: TermsAndConditionsHtmlParserProps) {
  const { width } = useWindowDimensions();

  const renderBlock = ({ tag, index, lists, marker, textStyle }: BlockPlace, content: ReactNode) => {
    if (tag === 'li') {
      const isOrdered = lists.at(-1) === 'ol';
      return (
        <View style={styles.item} testID={`${base}-list-item-${index}`}>
          <BaseText style={[textStyle, styles.marker]} testID={`${base}-list-item-style-type`}>
            <BaseText testID={`${base}-list-item-${isOrdered ? 'ordered' : 'unordered'}-${index}`}>
              {isOrdered ? marker : (listStyleType ?? marker)}
            </BaseText>
          </BaseText>
          <View style={styles.itemContent} testID={`${base}-list-item-text`}>
            {content}
          </View>
        </View>
      );
    }

    const isList = tag === 'ul' || tag === 'ol';
    const level = Math.min(lists.length, 3) + 1;
    const list = { marginVertical: 5, marginHorizontal: 10 * level, maxWidth: Math.max(width - 40 * level, width / 2) };
    return (
      <View style={isList ? list : styles.block} testID={`${base}-${isList ? 'list' : 'block'}-${index}`}>
        {content}
      </View>
    );
  };

  return (
    <HtmlView
      html={html}
      tagStyles={{ body: { ...styles.text, color: textColor } }}
      renderBlock={renderBlock}
      testID={`${base}-container`}
    />
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 16, fontFamily: 'graphik-Regular', letterSpacing: -0.2, lineHeight: 24 },
  block: { marginVertical: 10 },
  item: { flexDirection: 'row', alignItems: 'flex-start' },
  marker: { minWidth: 16 },
  itemContent: { flex: 1 },
});
