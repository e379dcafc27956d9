import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { veskColors } from '@/design/theme/veskColors';

import { VeskCherryModalHeader } from './VeskCherryModalHeader';

type CherryModalProps = ComponentProps<typeof VeskCherryModalHeader> & { children: ReactNode };

/** The frame of the screens that show Cherry's pages. */
export function CherryModal({ children, ...header }: CherryModalProps) {
  return (
    <SafeAreaView edges={['bottom']} style={styles.screen}>
      <VeskCherryModalHeader {...header} />
      {children}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: veskColors.white } });
