import type { ShowAlert } from './types';

const FRAME = `border: 0; border-radius: 14px; padding: 20px; width: 270px; box-sizing: border-box;
  font: 15px/1.4 system-ui, sans-serif; text-align: center; color: #111111;`;
const BUTTON = `display: block; width: 100%; border: 0; border-top: 1px solid #e6e6e6; background: none;
  padding: 12px; font: inherit; color: #0a66d8; cursor: pointer;`;

function addText(parent: HTMLElement, tag: string, text: string, style: string) {
  const element = document.createElement(tag);
  element.textContent = text;
  element.setAttribute('style', style);
  parent.append(element);
  return element;
}

/** react-native-web has no alert, so this is the browser's modal dialog, which also keeps the focus. */
export const showAlert: ShowAlert = (title, message, buttons) => {
  const dialog = document.createElement('dialog');
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title);
  dialog.setAttribute('style', FRAME);

  addText(dialog, 'strong', title, 'font-size: 17px');
  addText(dialog, 'p', message, 'margin: 8px 0 16px; overflow-wrap: anywhere');
  for (const { text, onPress } of buttons) {
    addText(dialog, 'button', text, BUTTON).onclick = () => {
      dialog.close();
      onPress?.();
    };
  }

  dialog.onclose = () => dialog.remove();
  document.body.append(dialog);
  dialog.showModal();
};
