import { colors, tipografy } from '@/config/theme';

const STYLE = `position: fixed; inset: auto 24px 96px; width: fit-content; max-width: 342px; margin: 0 auto;
  padding: 12px 20px; border: 0; border-radius: 24px; background: ${colors.default30}; color: ${colors.white};
  font: 14px/20px ${tipografy.fontFamilies.montserratMedium}, sans-serif; text-align: center; pointer-events: none;`;

/** Milliseconds, like the shortest notice of a phone. */
const DURATION = 2000;

/** Lies above every window of the app, and takes no touch and no focus from them. */
export function drawPassingNotice(text: string): void {
  const notice = document.createElement('div');
  notice.setAttribute('role', 'status');
  notice.style.cssText = STYLE;
  notice.textContent = text;
  notice.popover = 'manual';
  document.body.append(notice);
  notice.showPopover();
  notice.animate([{ opacity: 0 }, { opacity: 1, offset: 0.1 }, { opacity: 1, offset: 0.85 }, { opacity: 0 }], DURATION);
  setTimeout(() => notice.remove(), DURATION);
}
