import { StyleSheet } from 'react-native';

import { ContainedButton as SharedButton, type ContainedButtonProps } from '@/components/buttons/ContainedButton';
import { designTokens } from '@/design/tokens/designTokens';

/** The taller, rounder button of the gift cards. */
export function ContainedButton({
  withBorder = false,
  ...button
}: Omit<ContainedButtonProps, 'style'> & { withBorder?: boolean }) {
  const hasBorder = withBorder || button.variant === 'alternate';
  return <SharedButton {...button} style={[styles.button, hasBorder && styles.border]} />;
}

const styles = StyleSheet.create({
  button: { height: 56, borderRadius: 8 },
  border: { borderWidth: 1, borderColor: designTokens.color.colorBorderNeutralBlackAlpha100 },
});
