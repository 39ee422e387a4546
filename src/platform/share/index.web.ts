import { alerts } from '../alerts';
import { record } from '../phone';
import type { ShareSheet } from './types';

export type * from './types';

/** For the many browsers without a share sheet: copies the link, or shows it where the page may not copy. */
async function handOver(link: string): Promise<boolean> {
  const copying = globalThis.navigator?.clipboard?.writeText(link);
  const isCopied = copying !== undefined && (await copying.then(() => true).catch(() => false));
  if (isCopied) alerts.tell('Link copiado');
  else alerts.alert('Compartilhar', link);
  return isCopied;
}

export const shareSheet: ShareSheet = {
  async share({ message, title, url }) {
    record('shared', { message, title, url });
    if (!globalThis.navigator?.share) return handOver(url ?? message);
    return navigator.share({ text: message, title, url }).then(
      () => true,
      () => false,
    );
  },
};
