import type { ComponentType, ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { Coordinates } from '@/platform/location/types';

/** A centre, and the spans around it in degrees. */
export type Region = Coordinates & { latitudeDelta: number; longitudeDelta: number };

export type MapMarker = Coordinates & { id: string; title?: string; description?: string };

export type MapHandle = { fitToCoordinates(coordinates: Coordinates[], margin: number): void };

export type MapViewProps = {
  ref?: Ref<MapHandle>;
  /** Shown at first and whenever its numbers change; in between the member may move the map. */
  region: Region;
  markers: MapMarker[];
  selectedMarkerID?: string;
  renderMarker: (isSelected: boolean) => ReactNode;
  interactive: boolean;
  onMarkerPress?: (marker: MapMarker) => void;
  /** Only for moves that the member made. */
  onGestureEnd?: (region: Region) => void;
  style?: StyleProp<ViewStyle>;
};

export type MapViewComponent = ComponentType<MapViewProps>;
