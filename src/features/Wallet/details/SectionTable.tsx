import { StyleSheet, View, type StyleProp, type TextProps, type ViewStyle } from 'react-native';

import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodyMediumRegular, BodySmallRegular } from '@/design/typography/elements';
import { H6, P } from '@/design/typography/headings';
import { useFeatureFlags } from '@/services/flags/FeatureFlagsProvider';
import type { DetailsRow, DetailsSection } from '@/services/wallet/historyItemDetails';
import { isCancelled } from '@/shared/wallet/transactionLines';

import type { DetailsVariant } from './variants';

export const OLDER_LINE_COLOR = '#E0E0E0';

export function Separator({
  look = 'tray',
  ...view
}: {
  look?: DetailsVariant['look'];
  style?: StyleProp<ViewStyle>;
  testID?: string;
}) {
  const { Border } = useElements().theme.Color;
  const backgroundColor = look === 'older' ? OLDER_LINE_COLOR : Border.Neutral['Default 08'];
  return <View {...view} style={[styles.line, { backgroundColor }, view.style]} />;
}

function QuietText({ style, ...text }: TextProps) {
  const color = useElements().theme.Color.Text.Neutral.Support;
  return <BodySmallRegular {...text} style={[styles.quiet, { color }, style]} />;
}

const OlderText = (text: TextProps) => <P variant="bodyText2" {...text} />;

const LOOKS = {
  tray: {
    Title: QuietText,
    Cell: BodyMediumRegular,
    ...StyleSheet.create({
      section: { paddingHorizontal: 16, marginTop: 24 },
      title: { marginBottom: 4 },
      cell: { lineHeight: 24 },
      separator: { marginTop: 24 },
    }),
  },
  older: {
    Title: H6,
    Cell: OlderText,
    ...StyleSheet.create({
      section: { marginHorizontal: 32, marginVertical: 8 },
      title: { color: '#6B6B6B', textTransform: 'uppercase' },
      cell: {},
      separator: { marginTop: 16, marginBottom: 8 },
    }),
  },
};

export type TableProps = {
  data: DetailsSection[];
  status: string;
  showLastSeparator?: boolean;
};

export function SectionTable({
  variant,
  data,
  status,
  showLastSeparator = false,
}: TableProps & { variant: DetailsVariant }) {
  const { look, ids } = variant;
  const { Title, ...style } = LOOKS[look];

  return (
    <View testID={ids.table}>
      {data.map(
        ({ title, data: rows }, i) =>
          rows.length > 0 && (
            <View key={title} style={style.section} testID={ids.section}>
              <Title
                accessibilityRole={title ? 'header' : undefined}
                style={style.title}
                testID={ids.sectionTitle?.(title)}
              >
                {title}
              </Title>
              {rows.map((row, j) => (
                <Row key={j} variant={variant} row={row} status={status} testID={ids.row(i, j, title)} />
              ))}
              {(i < data.length - 1 || showLastSeparator) && (
                <Separator look={look} style={style.separator} testID={ids.separator} />
              )}
            </View>
          ),
      )}
    </View>
  );
}

function Row({
  variant,
  row,
  status,
  testID,
}: {
  variant: DetailsVariant;
  row: DetailsRow;
  status: string;
  testID: string;
}) {
  const { consumer_transactionSamplesAndTreatmentAreas_mobile: areas } = useFeatureFlags();
  const { Cell, cell } = LOOKS[variant.look];
  const value = variant.value(row);

  return (
    <View style={styles.row} testID={testID}>
      <View style={styles.label}>
        <Cell style={cell}>{isCancelled(status) ? variant.cancelledLabel(row.label) : row.label}</Cell>
        {areas.enabled &&
          variant.look === 'tray' &&
          row.subItems?.map(({ id, name }) => (
            <QuietText key={id} style={styles.subItem}>
              {name}
            </QuietText>
          ))}
      </View>
      {value ? <Cell style={[cell, styles.value]}>{value}</Cell> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { height: 1 },
  quiet: { lineHeight: 20 },
  row: { flexDirection: 'row', gap: 16, marginTop: 4 },
  label: { flexGrow: 1, flexShrink: 1 },
  // A value can be as long as an address.
  value: { maxWidth: '65%', textAlign: 'right' },
  subItem: { paddingLeft: 16 },
});
