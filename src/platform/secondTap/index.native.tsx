import { StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { HOLDING_MS, REACH } from './extent';
import type { SecondTap } from './types';

let lastChange = -Infinity;
let lastHeldTap = -Infinity;
let lastPlace = { x: -Infinity, y: -Infinity };

const isRecent = (moment: number) => Date.now() - moment < HOLDING_MS;

export const holdSecondTap: SecondTap['holdSecondTap'] = () => {
  // A slow phone is busy with what opens, and hears of the tap afterwards.
  lastChange = Infinity;
  setTimeout(() => void (lastChange = Date.now()), 0);
};

export const isSecondTap: SecondTap['isSecondTap'] = () => isRecent(lastHeldTap);

function takeSecondTap({ nativeEvent }: GestureResponderEvent) {
  const { pageX, pageY } = nativeEvent;
  // iOS counts `pageY` from the upper edge of a modal page.
  const { screenX: x = pageX, screenY: y = pageY } = nativeEvent as { screenX?: number; screenY?: number };
  const isHeld = isRecent(lastChange) && Math.hypot(x - lastPlace.x, y - lastPlace.y) < REACH;
  lastPlace = { x, y };
  lastHeldTap = isHeld ? Date.now() : -Infinity;
  return isHeld;
}

export const SecondTapGuard: SecondTap['SecondTapGuard'] = ({ children }) => (
  <View style={styles.guard} onStartShouldSetResponderCapture={takeSecondTap}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  // A native view that takes a touch keeps it from all lists within. This one has none, so a held finger still scrolls.
  guard: { display: 'contents' },
});
