// In development this shows an edit in the open page. It has to run before the code that draws.
import 'expo/build/async-require/setup';
// How a browser loads further code.
import 'expo/build/async-require/index';
import '@/platform/parts';
import { firstFonts } from '@/config/fonts';
import { loadFonts } from '@/platform/fonts';
import { loadCode } from '@/services/loadCode';
import { setOut } from './root/setOut';

/** For when the code that draws the app did not arrive. The button is plain HTML, since the kit is missing too. */
function offerReload(): void {
  const button = document.createElement('button');
  button.textContent = 'recarregar';
  button.style.cssText = 'position: relative; margin: 60vh auto auto; padding: 16px 32px; font: 16px sans-serif';
  button.onclick = () => location.reload();
  document.getElementById('root')?.append(button);
}

// Asks for what the app is going to show while the code that draws it, most of the app, is on its way.
setOut();
// After a turn, so that the request for the session goes out first.
setTimeout(() => {
  loadCode(() => import('./draw')).then(({ draw }) => draw(), offerReload);
  // Where a font does not arrive, its texts are drawn in another.
  loadFonts(firstFonts).catch(() => {});
});
