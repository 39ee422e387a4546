// What loads further code in a browser.
import 'expo/build/async-require/index';
import '@/platform/parts';
import { firstFonts } from '@/config/fonts';
import { loadFonts } from '@/platform/fonts';
import { loadCode } from '@/services/loadCode';
import { setOut } from './root/setOut';

/** The code that got lost is that which draws: all that is left are the page's own means. */
function offerReload(): void {
  const button = document.createElement('button');
  button.textContent = 'recarregar';
  button.style.cssText = 'margin: auto; padding: 16px 32px; font: 16px sans-serif';
  button.onclick = () => location.reload();
  document.getElementById('root')?.append(button);
}

// The most of the app's code draws. While it is on its way, what it is going to show is asked for.
setOut();
// Behind the request that looks at the session.
setTimeout(() => {
  loadCode(() => import('./draw')).then(({ draw }) => draw(), offerReload);
  // A text without its font is drawn in another.
  loadFonts(firstFonts).catch(() => {});
});
