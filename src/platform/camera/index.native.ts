import { CameraView } from 'expo-camera';
import { createElement } from 'react';
import { StyleSheet } from 'react-native';

import { cameraPermission } from '@/platform/cameraPermission';

import type { QrCameraProps } from './types';

export const QrCamera = ({ onCodes, onDenied, onMissing }: QrCameraProps) =>
  createElement(CameraView, {
    style: StyleSheet.absoluteFill,
    facing: 'back',
    barcodeScannerSettings: { barcodeTypes: ['qr'] },
    onBarcodeScanned: ({ data }) => onCodes([data]),
    onMountError: () => void cameraPermission.isGranted().then((isGranted) => (isGranted ? onMissing() : onDenied())),
  });
