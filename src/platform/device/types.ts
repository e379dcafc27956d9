export type Device = {
  appVersion: string;
  buildNumber: string;
  deviceId: string;
  systemVersion: string;
  bundleId: string;
  applicationName: string;
};
