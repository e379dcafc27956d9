export type BiometricKind = 'fingerprint' | 'face';

/** The device's own check of who holds it. */
export type Biometrics = {
  hasHardware(): Promise<boolean>;
  isEnrolled(): Promise<boolean>;
  getSupportedKinds(): Promise<BiometricKind[]>;
  /** Shows the system's prompt. A member who cancels it gives no success, and no failure either. */
  authenticate(): Promise<{ success: boolean }>;
};
