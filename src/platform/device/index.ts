import Constants from 'expo-constants';

import { readLocalDevice } from '@/platform/localDevice';

import type { Device } from './types';

const app = Constants.expoConfig;

export const device: Device = {
  appVersion: readLocalDevice().appVersion ?? app?.version ?? '',
  buildNumber: '1',
  deviceId: 'browser',
  systemVersion: readLocalDevice().systemVersion,
  bundleId: app?.android?.package ?? '',
  applicationName: app?.name ?? '',
};
