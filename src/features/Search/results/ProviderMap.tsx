import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { VeskMap, type VeskMapHandle } from '@/components/map/VeskMap';
import { useDimensions } from '@/design/layout/DimensionsProvider';
import { isSamePoint, regionFromLocationDistance } from '@/features/Search/region';
import type { Coordinates } from '@/platform/location/types';
import type { MapMarker, Region } from '@/platform/map/types';

export function useMapHeight() {
  const { isSmallDevice, isMediumDevice } = useDimensions();
  if (isSmallDevice) return 180;
  return isMediumDevice ? 225 : 250;
}

type ProviderMapProps = {
  /** In miles. */
  distance: number;
  fitMarkersInView: boolean;
  providerMarkers: MapMarker[];
  selectedProviderId?: string;
  onMarkerSelection: (marker: MapMarker) => void;
  onRegionChange: (region: Region) => void;
} & Coordinates;

export function ProviderMap({ latitude, longitude, distance, fitMarkersInView, ...props }: ProviderMapProps) {
  const map = useRef<VeskMapHandle>(null);
  const height = useMapHeight();
  const markers = props.providerMarkers.filter(
    (marker, index, all) => all.findIndex((other) => isSamePoint(marker, other)) === index,
  );

  const contentToFit = fitMarkersInView && markers.length > 0 && JSON.stringify(props.providerMarkers);
  useEffect(() => {
    if (contentToFit) map.current?.fitMarkers();
  }, [contentToFit]);

  return (
    <VeskMap
      ref={map}
      region={regionFromLocationDistance(latitude, longitude, distance)}
      markers={markers}
      selectedMarkerID={props.selectedProviderId}
      onMarkerSelect={props.onMarkerSelection}
      onRegionChange={props.onRegionChange}
      containerStyle={styles.container}
      mapStyle={[styles.map, { height }]}
    />
  );
}

const styles = StyleSheet.create({ container: { width: '100%' }, map: { borderRadius: 0 } });
