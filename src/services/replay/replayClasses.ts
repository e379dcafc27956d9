/**
 * What a session recording shows of a view, given as `fsClass`:
 * `<View fsClass={replayClasses.mask}>` keeps the layout and hides the text.
 */
export const replayClasses = {
  mask: 'fs-mask',
  unmask: 'fs-unmask',
} as const;
