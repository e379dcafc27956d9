import { useEffect } from 'react';

import { HOLDING_MS, REACH } from './extent';
import type { SecondTap } from './types';

let shield: HTMLElement | undefined;

export const holdSecondTap: SecondTap['holdSecondTap'] = () =>
  // No timer, since journeys stop the clock.
  void shield?.animate({ visibility: ['visible', 'visible'] }, HOLDING_MS);

export const isSecondTap: SecondTap['isSecondTap'] = () => false;

/** A click can't be refused as a phone's touch is, so something invisible lies above the place. */
function raiseShield() {
  const element = document.createElement('div');
  Object.assign(element.style, {
    position: 'fixed',
    left: '-100%',
    zIndex: '2147483647',
    width: `${2 * REACH}px`,
    height: `${2 * REACH}px`,
    borderRadius: '50%',
    translate: '-50% -50%',
    visibility: 'hidden',
  });
  // The field that has the focus keeps it.
  element.onmousedown = (event) => event.preventDefault();
  const follow = ({ clientX, clientY }: PointerEvent) =>
    Object.assign(element.style, { left: `${clientX}px`, top: `${clientY}px` });

  document.body.append(element);
  addEventListener('pointerdown', follow, { capture: true });
  shield = element;
  return () => {
    element.remove();
    removeEventListener('pointerdown', follow, { capture: true });
  };
}

export const SecondTapGuard: SecondTap['SecondTapGuard'] = ({ children }) => {
  useEffect(raiseShield, []);
  return children;
};
