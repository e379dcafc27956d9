import type { Focus } from './types';

export const keepsFocus: Focus['keepsFocus'] = { onMouseDown: (event: Event) => event.preventDefault() };

export const pressedBySpace: Focus['pressedBySpace'] = (onPress) => ({
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key !== ' ') return;
    event.preventDefault();
    if (!event.repeat) onPress();
  },
});
