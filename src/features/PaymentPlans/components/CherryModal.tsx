import type { ComponentProps, ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { veskColors } from '@/design/theme/veskColors';
import { isAndroid } from '@/platform/os';

import { VeskCherryModalHeader } from './VeskCherryModalHeader';

type CherryModalProps = ComponentProps<typeof VeskCherryModalHeader> & { children: ReactNode };

/** The frame of the screens that show Cherry's pages. */
export function CherryModal({ children, ...header }: CherryModalProps) {
  return (
    <SafeAreaView edges={['bottom']} style={styles.screen}>
      <VeskCherryModalHeader {...header} />
      {/* Edge to edge, Android leaves the keyboard over Cherry's fields. On iOS the web view makes room by itself. */}
      <KeyboardAvoidingView behavior="padding" enabled={isAndroid} style={styles.screen}>
        {children}
      </KeyboardAvoidingView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: veskColors.white } });
