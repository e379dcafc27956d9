import * as Application from 'expo-application';
import * as ExpoDevice from 'expo-device';

import type { Device } from './types';

export const device: Device = {
  appVersion: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  deviceId: ExpoDevice.modelId ?? ExpoDevice.designName ?? 'unknown',
  systemVersion: ExpoDevice.osVersion ?? '',
  bundleId: Application.applicationId ?? '',
  applicationName: Application.applicationName ?? '',
};
