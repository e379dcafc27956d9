import { StyleSheet, View, type ViewProps } from 'react-native';

import { useTheme } from '@/design/theme/ThemeProvider';
import { H4, H6 } from '@/design/typography/headings';

type GuideFact = { label?: string | null; description?: string | null };

export function Fact({ fact, ...view }: ViewProps & { fact: GuideFact }) {
  const { factLabelColor, factDescriptionColor } = useTheme().treatmentGuide.content;
  return (
    <View {...view}>
      <H6 style={{ color: factLabelColor }}>{fact.label}</H6>
      <H4 style={[styles.description, { color: factDescriptionColor }]}>{fact.description}</H4>
    </View>
  );
}

type FactsListProps = ViewProps & { titleFact?: GuideFact | null; facts?: GuideFact[] | null };

export const FactsList = ({ titleFact, facts, style, ...view }: FactsListProps) => (
  <View {...view} style={[styles.list, style]}>
    {titleFact?.label ? <Fact fact={titleFact} style={styles.titleFact} testID="product-fact-sheet-header" /> : null}
    {facts?.map((fact, index) => (
      <Fact key={index} fact={fact} style={index > 0 && styles.next} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { marginTop: 26, marginBottom: 22 },
  titleFact: { marginBottom: 22 },
  next: { marginTop: 24 },
  description: { marginTop: 3 },
});
