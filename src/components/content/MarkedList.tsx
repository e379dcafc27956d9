import { createContext, use, type ReactNode } from 'react';
import { StyleSheet, View, type TextStyle } from 'react-native';

import { BaseText } from '@/design/typography/BaseText';
import { convertPresetToBaseProps, defaultTypographyTheme, TYPOGRAPHY_TEXT_COLOR } from '@/design/typography/presets';

import { defaultParagraphPreset, type ParagraphPreset, type RichTextStyleSheet } from './richTextElements';

/** The marker of the item at an index. */
export type Counter = (index: number) => string;

export const bulletCounter: Counter = () => '•\u00A0';
export const circleCounter: Counter = () => '◦\u00A0';
export const smallSquare: Counter = () => '\u00A0▪\u00A0';

const decimal: Counter = (index) => `${index + 1}.\u00A0`;
const letter: Counter = (index) =>
  `${index >= 26 ? String.fromCharCode(96 + Math.floor(index / 26)) : ''}${String.fromCharCode(97 + (index % 26))}.\u00A0`;
const roman: Counter = (index) => {
  const ones = ['', 'i', 'ii', 'iii', 'iv', 'v', 'vi', 'vii', 'viii', 'ix'];
  return `${'x'.repeat(Math.floor((index + 1) / 10))}${ones[(index + 1) % 10]}.\u00A0`;
};

const getCounter = (isOrdered: boolean, level: number) =>
  isOrdered ? [roman, decimal, letter][level % 3]! : ([bulletCounter, circleCounter][level - 1] ?? smallSquare);

const ListContext = createContext({ listLevel: 0 });
export const useListContext = () => use(ListContext);

/** Markers are texts of their own, which must match the text beside them. */
export function getTextStyleFromParagraphPreset(preset: ParagraphPreset, { paragraph, text }: RichTextStyleSheet = {}) {
  const { variant, size } = convertPresetToBaseProps(preset);
  const onSmallScreen = <Value,>(value: Value | { s: Value }) =>
    typeof value === 'object' && value !== null && 's' in value ? value.s : (value as Value);
  const sizes: Record<string, { fontSize: number; lineHeight: number }> =
    defaultTypographyTheme.fontConfigs[onSmallScreen(variant) ?? 'body'];
  const config = sizes[onSmallScreen(size) ?? 'M'];
  return {
    color: paragraph?.color ?? text?.color ?? TYPOGRAPHY_TEXT_COLOR,
    fontSize: paragraph?.fontSize ?? text?.fontSize ?? config?.fontSize,
    lineHeight: paragraph?.lineHeight ?? text?.lineHeight ?? config?.lineHeight,
  };
}

type MarkedListProps = {
  children: ReactNode[];
  isOrdered?: boolean;
  paragraphPreset?: ParagraphPreset;
  styleSheet?: RichTextStyleSheet;
};

/** A list whose markers follow its depth. */
export function MarkedList({
  children,
  isOrdered = false,
  paragraphPreset = defaultParagraphPreset,
  styleSheet = {},
}: MarkedListProps) {
  const listLevel = useListContext().listLevel + 1;
  const getMarker = getCounter(isOrdered, listLevel);
  const markerStyle: TextStyle = {
    fontFamily: 'Graphik-Regular',
    ...getTextStyleFromParagraphPreset(paragraphPreset, styleSheet),
    ...styleSheet.text,
  };

  return (
    <ListContext value={{ listLevel }}>
      <View style={listLevel === 1 && styleSheet.listWrapperStyle}>
        {children.map((item, index) => (
          <View key={index} style={[styles.line, styleSheet.listLineStyle]}>
            <BaseText style={markerStyle}>{getMarker(index)}</BaseText>
            {item}
          </View>
        ))}
      </View>
    </ListContext>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: 'row' } });
