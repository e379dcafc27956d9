/** A press on a phone leaves the focus where it is. */
export const keepsFocus: object = {};
