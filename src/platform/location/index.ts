import { readLocalDevice, reportToLocal, updateLocalDevice } from '@/platform/localDevice';

import type { LocationService } from './types';

export const location: LocationService = {
  readPermission: async () => {
    const status = readLocalDevice().permissions.location;
    return { status, canAskAgain: status !== 'denied' };
  },
  askForForeground: async () => {
    const device = readLocalDevice();
    const status = device.location.prompt ?? 'denied';
    updateLocalDevice({ permissions: { ...device.permissions, location: status } });
    reportToLocal('requestLocationPermission', { status });
    return { status, expires: 'never' };
  },
  askForBackground: async () => {
    const status = readLocalDevice().location.background ?? 'denied';
    reportToLocal('requestBackgroundLocationPermission', { status });
    return { status };
  },
  readPosition: async () => {
    const { position } = readLocalDevice().location;
    if (typeof position !== 'object') throw new Error('Current location is unavailable');
    return { coords: position };
  },
};
