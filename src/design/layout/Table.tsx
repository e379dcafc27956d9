import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useDimensions } from './DimensionsProvider';

/** Wide tables scroll sideways: a row is as wide as its cells need. */
export const Table = ({ children }: { children: ReactNode }) => (
  <ScrollView horizontal>
    <View style={styles.table}>{children}</View>
  </ScrollView>
);

export function TableRow({ children }: { children: ReactNode[] }) {
  const { width } = useDimensions();
  const cellWidth = Math.min(Math.max(width / 2.5, 152), 248);
  return <View style={[styles.row, { width: cellWidth * children.length }]}>{children}</View>;
}

export const TableCell = ({ children }: { children: ReactNode }) => <View style={styles.cell}>{children}</View>;

const styles = StyleSheet.create({
  table: { borderLeftWidth: 1, borderBottomWidth: 1 },
  row: { flexDirection: 'row', borderTopWidth: 1 },
  cell: { flex: 1, padding: 8, borderRightWidth: 1 },
});
