export type CameraPermission = {
  isGranted(): Promise<boolean>;
  /** Shows the system's prompt, where it still asks. */
  request(): Promise<boolean>;
};
