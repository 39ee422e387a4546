/*
 * Draws an alert as a `dialog` element built afresh for each call, with its text in a section and
 * its buttons in a row below. Buttons, Escape and clicks beside the box all end in the same
 * `close`, which takes the element out of the page and then calls one handler. Calls share the
 * style element, added by the first of them, and a counter that keeps element ids apart.
 */
import { colors, tipografy } from '@/config/theme';
import type { AlertButton, AlertOptions } from './types';

const { montserratBold, montserratMedium, montserratSemiBold } = tipografy.fontFamilies;

/**
 * Colours and fonts are filled in once, when the module loads. `pre-line` keeps the line breaks of
 * a message.
 */
const STYLES = `
.td-alert { box-sizing: border-box; width: min(300px, calc(100vw - 48px)); max-height: calc(100vh - 48px); padding: 0;
  margin: auto; border: 0; border-radius: 16px; overflow: auto; background: ${colors.white}; text-align: center;
  box-shadow: 0 12px 40px ${colors.modalBlackSemiTransparentBg}; animation: td-alert 0.16s ease-out; }
.td-alert::backdrop { background: ${colors.modalBlackSemiTransparentBg}; }
.td-alert section { padding: 24px 20px; }
.td-alert h2 { margin: 0; font: 16px/22px ${montserratBold}, sans-serif; color: ${colors.lightBlack}; }
.td-alert p { margin: 8px 0 0; white-space: pre-line; overflow-wrap: anywhere; font: 14px/20px ${montserratMedium}, sans-serif;
  color: ${colors.defaultGray50}; }
.td-alert div { display: flex; flex-wrap: wrap; border-top: 1px solid ${colors.lightGrayToBorder}; }
.td-alert button { flex: 1 0 40%; min-height: 48px; padding: 8px 12px; border: 0; background: none; cursor: pointer;
  font: 15px/20px ${montserratSemiBold}, sans-serif; color: ${colors.newBrand}; }
.td-alert button + button { border-left: 1px solid ${colors.lightGrayToBorder}; }
.td-alert div.stacked { flex-direction: column; }
.td-alert div.stacked button + button { border-left: 0; border-top: 1px solid ${colors.lightGrayToBorder}; }
.td-alert button[data-style="cancel"] { color: ${colors.defaultGray70}; }
.td-alert button[data-style="destructive"] { color: ${colors.newBrandRed}; }
.td-alert button:active { background: ${colors.sutil}; }
.td-alert button:focus-visible { outline: 2px solid ${colors.newBrand}; outline-offset: -4px; border-radius: 12px; }
@keyframes td-alert { from { opacity: 0; transform: scale(0.94); } }
@media (prefers-reduced-motion: reduce) { .td-alert { animation: none; } }
`;

function addStylesOnce() {
  // The id marks the styles as present, so later alerts add no second copy.
  if (document.getElementById('td-alert-styles')) return;
  const styles = document.createElement('style');
  styles.id = 'td-alert-styles';
  styles.textContent = STYLES;
  document.head.append(styles);
}

/**
 * Makes ids unique while several alerts are open: the first title is `td-alert-1-h2`, the second
 * `td-alert-2-h2`. With equal ids, an alert could be announced with the words of another.
 */
let drawn = 0;

type Alert = { title: string; message?: string; buttons: AlertButton[] } & AlertOptions;

/** A modal window of the browser's own: it stands above every overlay of the app and keeps the focus to itself. */
export function drawAlert({ title, message, buttons, cancelable, onDismiss }: Alert) {
  addStylesOnce();
  drawn += 1;
  const dialog = document.createElement('dialog');
  dialog.className = 'td-alert';
  dialog.setAttribute('role', 'alertdialog');
  // The browser's `backKey` looks for this attribute to tell that a modal window is open, and then
  // leaves Escape to it.
  dialog.setAttribute('aria-modal', 'true');

  const text = document.createElement('section');
  dialog.append(text);
  // Adds one text and points the given ARIA attribute at its id, so that the dialog is announced
  // with it.
  const describe = (element: 'h2' | 'p', words: string, attribute: string) => {
    const part = document.createElement(element);
    part.id = `td-alert-${drawn}-${element}`;
    // As `textContent`, markup in the words is shown as plain characters.
    part.textContent = words;
    dialog.setAttribute(attribute, part.id);
    text.append(part);
  };
  describe('h2', title, 'aria-labelledby');
  if (message) describe('p', message, 'aria-describedby');

  // Calls the button's `onPress`, or `onDismiss` when no button was used, but not both. The dialog
  // is gone by then, so a handler can open another alert without this one lying in the page.
  const close = (button?: AlertButton) => {
    dialog.close();
    dialog.remove();
    if (button) button.onPress?.();
    else onDismiss?.();
  };

  const row = document.createElement('div');
  // A button's basis is 40% of the width, so two fit side by side (80%) while three would wrap
  // (120%). From three on they stand in a column.
  if (buttons.length > 2) row.className = 'stacked';
  for (const button of buttons) {
    const element = document.createElement('button');
    element.type = 'button';
    element.textContent = button.text ?? 'OK';
    // A button without a style gets the text "undefined" here, which matches neither colour rule
    // and so leaves the default colour.
    element.dataset.style = button.style;
    element.addEventListener('click', () => close(button));
    row.append(element);
  }
  dialog.append(row);

  // The app behind the alert hears none of its keys: it would take Escape for the back key. The browser may not close
  // the alert on Escape either, since it knows nothing of `cancelable`.
  dialog.addEventListener('keydown', (event) => {
    event.stopPropagation();
    if (event.key === 'Escape') event.preventDefault();
  });
  dialog.addEventListener('keyup', (event) => {
    event.stopPropagation();
    // Closing waits for the release of the key. If the press closed it, the dialog would be gone
    // at `keyup`, and `backKey` would take the same Escape as a back key.
    if (event.key === 'Escape' && cancelable) close();
  });
  dialog.addEventListener('click', (event) => {
    // A click on the backdrop has the dialog itself as its target, one on the content has an
    // element inside. This relies on the dialog having no padding or border of its own.
    if (event.target === dialog && cancelable) close();
  });

  document.body.append(dialog);
  // `showModal` throws for an element that is not in the document, so the dialog is appended
  // first.
  dialog.showModal();
}
