import { Pressable, StyleSheet, View } from 'react-native';

import { DirectionsIcon } from '@/assets/icons/icons';
import { useTheme } from '@/design/theme/ThemeProvider';
import { BodyLargeRegular, BodyMediumRegular, CaptionMediumRegular } from '@/design/typography/elements';
import { ProviderLocationMap } from '@/features/Provider/ProviderLocationMap';
import type { ProviderBusinessHour } from '@/features/Provider/providerProfile';
import type { Coordinates } from '@/platform/location/types';
import { capitalize } from '@/shared/format/text';

type MapProps = {
  geolocation: Coordinates;
  providerId: string;
  address?: string | null;
  onDirectionsPress?: () => void;
};

type LocationAndHoursProps = {
  businessHours: ProviderBusinessHour[];
  geolocation?: Coordinates;
  testID?: string;
} & Omit<MapProps, 'geolocation'>;

function hoursText({ closed, appointmentRequired, open, close }: ProviderBusinessHour) {
  if (closed) return 'Closed';
  if (appointmentRequired) return 'Open With No Set Hours';
  return open && close ? `${open} - ${close}`.toLowerCase() : 'closed';
}

export function LocationAndHours({ businessHours, geolocation, testID, ...map }: LocationAndHoursProps) {
  return (
    <View testID={testID}>
      {geolocation && <LocationAndHoursMap geolocation={geolocation} {...map} />}
      {businessHours.map((hours, index) =>
        hours.day ? (
          <View key={index} style={[styles.day, index > 0 && styles.divided]} testID={`office-hours-${hours.day}`}>
            <CaptionMediumRegular>{capitalize(hours.day)}</CaptionMediumRegular>
            <BodyMediumRegular>{hoursText(hours)}</BodyMediumRegular>
          </View>
        ) : null,
      )}
    </View>
  );
}

function LocationAndHoursMap({ geolocation, providerId, address, onDirectionsPress }: MapProps) {
  const colors = useTheme().providers.details.officeHours;

  return (
    <View style={[styles.mapBox, { borderColor: colors.mapBorderColor }]}>
      <ProviderLocationMap location={geolocation} providerId={providerId} height={270} />
      <Pressable
        accessibilityRole="link"
        accessibilityLabel={`Directions to ${address || 'the provider'}`}
        onPress={onDirectionsPress}
        style={styles.pressLayer}
      >
        {address ? (
          <View style={[styles.band, { backgroundColor: colors.mapOverlayColor }]}>
            <LocationAndHoursMapIcon />
            <BodyLargeRegular style={[styles.address, { color: colors.mapOverlayTextColor }]}>
              {address}
            </BodyLargeRegular>
          </View>
        ) : null}
      </Pressable>
    </View>
  );
}

function LocationAndHoursMapIcon() {
  const colors = useTheme().providers.details.officeHours;

  return (
    <View style={[styles.circle, { backgroundColor: colors.mapOverlayIconBackgroundColor }]}>
      <DirectionsIcon color={colors.mapOverlayTextColor} />
    </View>
  );
}

const styles = StyleSheet.create({
  mapBox: { marginBottom: 8, borderWidth: 1, borderRadius: 12, overflow: 'hidden' },
  pressLayer: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end' },
  band: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16, paddingTop: 12 },
  circle: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  address: { flex: 1, marginVertical: 16 },
  day: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: 16 },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#E0E0E0' },
});
