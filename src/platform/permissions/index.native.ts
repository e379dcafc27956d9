import { PermissionsAndroid, Platform } from 'react-native';

import type { CheckAllPermissions } from './types';

const { CAMERA, ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION, POST_NOTIFICATIONS } = PermissionsAndroid.PERMISSIONS;

export const checkAllPermissions: CheckAllPermissions = async () => {
  // iOS keeps no such list; there each SDK answers for its own permission.
  if (Platform.OS !== 'android') return [];
  const permissions = [CAMERA, ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION, POST_NOTIFICATIONS];
  return Promise.all(
    permissions.map(async (title) => ({
      title,
      value: (await PermissionsAndroid.check(title))
        ? PermissionsAndroid.RESULTS.GRANTED
        : PermissionsAndroid.RESULTS.DENIED,
    })),
  );
};
