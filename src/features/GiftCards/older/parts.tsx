import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { RightArrowIcon } from '@/assets/icons/featureIcons';
import { HtmlView } from '@/components/html/HtmlView';
import { useTheme } from '@/design/theme/ThemeProvider';
import { Typography } from '@/design/typography/presets';
import { formatNumberWithCommas } from '@/shared/format/numbers';

export const valueTextOf = (cents: number | null) => {
  const [dollars, fraction] = String((cents ?? 0) / 100).split('.');
  return `$${[formatNumberWithCommas(dollars), fraction].filter(Boolean).join('.')}`;
};

type GiftCardButtonProps = {
  title: string;
  onPress: () => void;
  contentContainerStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

export function GiftCardButton({ title, onPress, contentContainerStyle, testID }: GiftCardButtonProps) {
  const { backgroundColor } = useTheme().wallet.giftCardButton;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.button, { backgroundColor }, contentContainerStyle]}
      testID={testID}
    >
      <Typography preset="body-S-regular">{title}</Typography>
      <RightArrowIcon />
    </Pressable>
  );
}

export function PrescribingStatement({ html }: { html?: string | null }) {
  return html ? <HtmlView html={html} tagStyles={{ b: styles.statement }} /> : null;
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 16,
    marginBottom: 12,
    borderRadius: 4,
  },
  statement: { fontFamily: 'graphik-Regular', fontSize: 10, lineHeight: 16 },
});
