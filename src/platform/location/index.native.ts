import * as Location from 'expo-location';

import type { LocationService } from './types';

export const location: LocationService = {
  readPermission: () => Location.getForegroundPermissionsAsync(),
  askForForeground: () => Location.requestForegroundPermissionsAsync(),
  askForBackground: () => Location.requestBackgroundPermissionsAsync(),
  readPosition: () =>
    Location.getCurrentPositionAsync({
      accuracy: Location.Accuracy.Balanced,
      // Android would ask at every reading to switch the location on, also after a refusal.
      mayShowUserSettingsDialog: false,
    }),
};
