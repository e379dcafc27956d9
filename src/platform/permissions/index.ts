import { readLocalDevice } from '@/platform/localDevice';

import type { CheckAllPermissions } from './types';

export const checkAllPermissions: CheckAllPermissions = async () => {
  const { camera, location, notifications } = readLocalDevice().permissions;
  return [
    { title: 'android.permission.CAMERA', value: camera },
    { title: 'android.permission.ACCESS_FINE_LOCATION', value: location },
    { title: 'android.permission.ACCESS_COARSE_LOCATION', value: location },
    { title: 'android.permission.POST_NOTIFICATIONS', value: notifications },
  ];
};
