import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, View, type ScrollViewProps } from 'react-native';

import { HorizontalMargins } from '@/design/layout/layout';
import { isAndroid } from '@/platform/os';

import { VeskKeyboardAvoidingView } from './VeskKeyboardAvoidingView';

type VeskKeyboardAccessoryScrollViewProps = ScrollViewProps & {
  ref?: Ref<ScrollView>;
  /** Draws what stays under the form and above the keyboard, such as a "Continue" button. */
  renderAccessory: () => ReactNode;
};

export function VeskKeyboardAccessoryScrollView({
  renderAccessory,
  children,
  ...scrollView
}: VeskKeyboardAccessoryScrollViewProps) {
  return (
    <VeskKeyboardAvoidingView>
      <ScrollView
        keyboardDismissMode="interactive"
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        bounces={false}
        {...scrollView}
      >
        <HorizontalMargins style={styles.form}>{children}</HorizontalMargins>
      </ScrollView>
      <View style={styles.accessory}>{renderAccessory()}</View>
    </VeskKeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  form: { flex: 1, paddingBottom: 12 },
  accessory: { marginHorizontal: 32, marginBottom: isAndroid ? 48 : 16 },
});
