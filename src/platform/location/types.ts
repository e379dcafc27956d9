export type Coordinates = { latitude: number; longitude: number };

/** The phone's position and the permission to read it. A status is "granted", "denied" or "undetermined". */
export type LocationService = {
  readPermission(): Promise<{ status: string; canAskAgain: boolean }>;
  /** Shows the system's prompt. */
  askForForeground(): Promise<{ status: string; expires: 'never' | number }>;
  askForBackground(): Promise<{ status: string }>;
  readPosition(): Promise<{ coords: Coordinates }>;
};
