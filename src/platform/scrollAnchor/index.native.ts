/** A phone's list keeps its offset by itself. */
export const keepsOffset: object = {};
