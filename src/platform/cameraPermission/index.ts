import { readLocalDevice, updateLocalDevice } from '@/platform/localDevice';

import type { CameraPermission } from './types';

async function askBrowser() {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    stream.getTracks().forEach((track) => track.stop());
    return true;
  } catch (error) {
    // A machine without a camera has refused nothing.
    return !(error instanceof Error && error.name === 'NotAllowedError');
  }
}

export const cameraPermission: CameraPermission = {
  async isGranted() {
    const { camera } = readLocalDevice().permissions;
    if (camera !== 'undetermined') return camera === 'granted';
    // Not every browser knows this name.
    const status = await navigator.permissions?.query({ name: 'camera' }).catch(() => undefined);
    return status?.state === 'granted';
  },
  async request() {
    const { permissions } = readLocalDevice();
    if (permissions.camera !== 'undetermined') return permissions.camera === 'granted';
    const isGranted = await askBrowser();
    // A refusal is the browser's to keep, so that its settings can take it back.
    if (isGranted) updateLocalDevice({ permissions: { ...permissions, camera: 'granted' } });
    return isGranted;
  },
};
