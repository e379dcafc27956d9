import type { Keyboard } from './types';

function followLink(event: KeyboardEvent) {
  const { key, repeat, target } = event;
  if (key !== 'Enter' || repeat || !(target instanceof HTMLElement) || !target.matches('[role=link]:not([href])'))
    return;
  // The same stroke must not press what the next page gives the focus to.
  event.preventDefault();
  target.click();
}

export const followLinksByEnter: Keyboard['followLinksByEnter'] = () =>
  // Caught on its way down, since pressable parts of the page stop it on its way up.
  document.addEventListener('keydown', followLink, { capture: true });

export const endEditingWithKeyboard: Keyboard['endEditingWithKeyboard'] = () => {};
