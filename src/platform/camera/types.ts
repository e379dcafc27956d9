/** The back camera, filling its parent. It is on for as long as it is drawn. */
export type QrCameraProps = {
  /** The texts of the QR codes in a frame. */
  onCodes: (texts: string[]) => void;
  onDenied: () => void;
  /** There is no camera that works. */
  onMissing: () => void;
};
