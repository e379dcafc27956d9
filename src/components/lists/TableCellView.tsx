import { StyleSheet, View, type ViewProps } from 'react-native';

import { useTheme } from '@/design/theme/ThemeProvider';
import { veskColors } from '@/design/theme/veskColors';
import { P } from '@/design/typography/headings';

type TableCellViewProps = ViewProps & {
  titleLeft?: string;
  titleRight: string;
  description?: string;
  status: string;
};

const statusColors: Record<string, string | undefined> = {
  cancelled: veskColors.red,
  pending: veskColors.yellow,
};

export const getColorForStatus = (status: string) => statusColors[status.toLowerCase()] ?? veskColors.skin;

export function TableCellView({ titleLeft, titleRight, description, status, style, ...view }: TableCellViewProps) {
  const { titleColor, descriptionColor, separatorColor } = useTheme().molecules.tableCellView;

  return (
    <View {...view} style={[styles.cell, { borderBottomColor: separatorColor }, style]}>
      <View style={[styles.row, styles.firstRow]}>
        <P variant="bodyText3" style={[styles.titleLeft, { color: titleColor }]}>
          {titleLeft}
        </P>
        <P variant="bodyText3" style={[styles.capitalised, { color: getColorForStatus(status) }]}>
          {status.toLowerCase()}
        </P>
      </View>
      <View style={[styles.row, styles.secondRow]}>
        <P variant="bodyText3" style={[styles.description, { color: descriptionColor }]}>
          {description}
        </P>
        <P variant="bodyText3" style={[styles.capitalised, { color: titleColor }]}>
          {titleRight.toLowerCase()}
        </P>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { paddingVertical: 20, borderBottomWidth: 1 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  firstRow: { alignItems: 'flex-start', marginBottom: 8 },
  secondRow: { alignItems: 'flex-end' },
  titleLeft: { paddingBottom: 8 },
  description: { width: '75%' },
  capitalised: { textTransform: 'capitalize' },
});
