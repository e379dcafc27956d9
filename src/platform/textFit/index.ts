import type { ShrinkToFit } from './types';

const SMALLEST_SCALE = 0.6;

function isCut(text: HTMLElement) {
  // `scrollWidth` is rounded, and a fraction too much already brings the ellipsis.
  const letters = document.createRange();
  letters.selectNodeContents(text);
  if (letters.getBoundingClientRect().width > text.getBoundingClientRect().width + 0.02) return true;

  // Letters may reach a little beyond their line; only half a line more is a hidden one.
  const halfLine = parseFloat(getComputedStyle(text).fontSize) / 2;
  return text.scrollHeight > text.clientHeight + halfLine;
}

export const shrinkToFit: ShrinkToFit = (text) => {
  // Jest draws without elements.
  if (typeof HTMLElement === 'undefined' || !(text instanceof HTMLElement)) return;
  const givenSize = text.style.fontSize;
  let frame = 0;

  const fit = () => {
    text.style.fontSize = givenSize;
    const fullSize = parseFloat(getComputedStyle(text).fontSize);
    for (let size = fullSize - 0.5; size >= fullSize * SMALLEST_SCALE && isCut(text); size -= 0.5) {
      text.style.fontSize = `${size}px`;
    }
  };
  // A size that changes inside its own observer is reported as an error.
  const fitSoon = () => {
    cancelAnimationFrame(frame);
    frame = requestAnimationFrame(fit);
  };

  const box = new ResizeObserver(fitSoon);
  const words = new MutationObserver(fitSoon);
  box.observe(text.parentElement ?? text);
  words.observe(text, { characterData: true, childList: true, subtree: true });

  return () => {
    cancelAnimationFrame(frame);
    box.disconnect();
    words.disconnect();
  };
};
