import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { LocationIcon } from '@/assets/icons/icons';
import { useTheme } from '@/design/theme/ThemeProvider';
import { BodySmallRegular } from '@/design/typography/elements';
import { indicatorBadges } from '@/features/Provider/indicators';
import { ScrollView } from '@/platform/scrolling';
import { testIDs } from '@/shared/testIDs';

type ProviderProfileHeaderBadgesProps = {
  hasDirections: boolean;
  /** Miles, without the unit. */
  distanceText?: string;
  indicators?: string[];
};

export function ProviderProfileHeaderBadges({
  hasDirections,
  distanceText,
  indicators,
}: ProviderProfileHeaderBadgesProps) {
  const { badgeTextColor } = useTheme().providers.details.header;

  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {hasDirections && distanceText ? (
        <InfoBadge text={`${distanceText} mi away`} icon={<LocationIcon solid height={14} fill={badgeTextColor} />} />
      ) : null}
      {indicatorBadges(indicators).map(({ label, testID }) => (
        <InfoBadge key={testID} text={label} testID={testID} />
      ))}
    </ScrollView>
  );
}

function InfoBadge({ text, icon, testID }: { text: string; icon?: ReactNode; testID?: string }) {
  const { badgeBackgroundColor } = useTheme().providers.details.header;

  return (
    <View style={[styles.badge, { backgroundColor: badgeBackgroundColor }]} testID={testID}>
      {icon}
      <BodySmallRegular testID={testIDs.components.infoBadgeText}>{text}</BodySmallRegular>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'flex-start', gap: 10, paddingHorizontal: 16 },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 28,
  },
});
