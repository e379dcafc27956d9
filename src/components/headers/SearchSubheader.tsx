import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ProviderSearchIcon } from '@/assets/icons/featureIcons';
import { FilterIcon } from '@/assets/icons/icons';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodySmallRegular } from '@/design/typography/elements';

import { getHeaderColors } from './headerColors';

export type SearchSubheaderProps = {
  isKestrinMember?: boolean;
  location?: string;
  /** How many providers were found. */
  providers?: string;
  searchBoxOnPress?: () => void;
  searchBoxTestID?: string;
  filterOnPress?: () => void;
  filterButtonTestID?: string;
  style?: StyleProp<ViewStyle>;
};

export function SearchSubheader({
  isKestrinMember = false,
  location,
  providers,
  searchBoxOnPress,
  searchBoxTestID,
  filterOnPress,
  filterButtonTestID,
  style,
}: SearchSubheaderProps) {
  const { theme } = useElements();
  const { text, quietText, searchBackground, searchBorder, filterBorder } = getHeaderColors(theme, isKestrinMember);

  return (
    <View style={[styles.row, style]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={location ? undefined : 'Search location'}
        onPress={searchBoxOnPress}
        style={[styles.searchBox, { backgroundColor: searchBackground, borderColor: searchBorder }]}
        testID={searchBoxTestID}
      >
        <ProviderSearchIcon color={text} style={styles.gap} />
        <BodySmallRegular numberOfLines={1} style={[styles.gap, styles.location, { color: text }]}>
          {location}
        </BodySmallRegular>
        <BodySmallRegular style={{ color: quietText }}>{providers}</BodySmallRegular>
      </Pressable>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Filter"
        onPress={filterOnPress}
        testID={filterButtonTestID}
      >
        <View style={[styles.filter, { backgroundColor: searchBackground, borderColor: filterBorder }]}>
          <FilterIcon color={text} />
        </View>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', width: '100%', height: 80, padding: 16 },
  searchBox: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    padding: 12,
    marginRight: 8,
    borderRadius: 8,
    borderWidth: 1,
  },
  gap: { marginRight: 8 },
  location: { flexShrink: 1 },
  filter: {
    width: 48,
    height: 48,
    padding: 14,
    borderRadius: 8,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
