import { useRef, type ReactNode } from 'react';
import { StyleSheet, View, type HostInstance } from 'react-native';

import { moveReaderTo } from '@/platform/reader';
import { useTimeout } from '@/shared/hooks/useTimeout';

/** Another sheet may follow at once. */
const RETURNING_MS = 300;

/** What lies below a sheet. Android's screen readers would read and press it all the same. */
export function BelowSheet({ isCovered, children }: { isCovered: boolean; children?: ReactNode }) {
  const lastPressed = useRef<HostInstance>(null);
  useTimeout(() => moveReaderTo(lastPressed.current), isCovered ? null : RETURNING_MS);

  return (
    <View
      importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
      // Only readers and keyboards click; a finger touches. React Native's types don't know it yet.
      {...{ onClickCapture: ({ target }: { target: HostInstance }) => void (lastPressed.current = target) }}
      // Without a native view of its own, it would get one with each sheet, and all pages would move into it.
      collapsable={false}
      style={styles.fill}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
