export type Focus = {
  /**
   * To be spread on a view whose presses must leave the focus where it is. Otherwise the field loses it before
   * the press has ended: what the field shows with it goes, the page moves, and the press misses its aim.
   */
  keepsFocus: object;
  /**
   * To be spread on a pressable that is neither button nor link, such as a tick box: in the browser
   * the space bar would scroll the page instead of pressing it.
   */
  pressedBySpace: (onPress: () => void) => object;
};
