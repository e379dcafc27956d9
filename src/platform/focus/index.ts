/**
 * To be spread on a view whose presses must leave the focus where it is. Otherwise the field loses it before
 * the press has ended: what the field shows with it goes, the page moves, and the press misses its aim.
 */
export const keepsFocus: object = { onMouseDown: (event: Event) => event.preventDefault() };
