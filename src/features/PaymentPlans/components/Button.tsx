import { StyleSheet } from 'react-native';

import { ContainedButton, type ContainedButtonProps } from '@/components/buttons/ContainedButton';

type ButtonProps = Omit<ContainedButtonProps, 'title' | 'titleStyle'> & {
  children: string;
  textStyle?: ContainedButtonProps['titleStyle'];
};

export function Button({ children, style, textStyle, ...button }: ButtonProps) {
  return (
    <ContainedButton
      {...button}
      title={children}
      style={[styles.button, style]}
      titleStyle={[styles.title, textStyle]}
    />
  );
}

const styles = StyleSheet.create({
  button: { width: '100%', height: 56, borderRadius: 8, paddingHorizontal: 8 },
  title: { paddingBottom: 0, flexShrink: 1, textAlign: 'center' },
});
