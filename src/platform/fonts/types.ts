export type Fonts = {
  /** The name by which this platform finds a font family of the design. */
  installedFamily: (family: string) => string;
};
