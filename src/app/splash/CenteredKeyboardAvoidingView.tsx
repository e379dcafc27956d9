import { KeyboardAvoidingView, StyleSheet, type KeyboardAvoidingViewProps } from 'react-native';

export function CenteredKeyboardAvoidingView({ style, ...props }: KeyboardAvoidingViewProps) {
  return <KeyboardAvoidingView enabled style={[styles.centered, style]} {...props} />;
}

const styles = StyleSheet.create({ centered: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
