/** For a list that grows above its footer: a browser may hold the footer in place, and scroll past the new rows. */
export const keepsOffset: object = { overflowAnchor: 'none' };
