export type Screen = {
  /** Which of React Native's two sizes is the device's screen. */
  screenDimension: 'screen' | 'window';
};
