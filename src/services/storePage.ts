import { alerts } from '@/platform/alerts';
import { device } from '@/platform/device';
import { opener } from '@/platform/opener';
import { settings } from '@/platform/settings';

export const googlePlayPage = (): string =>
  `${settings.GOOGLE_PLAY_APP_URL}?id=${encodeURIComponent(device.bundleId)}&hl=pt_BR`;

/** The app's own page in the store of this phone. */
export const appStorePage = (): string | undefined =>
  device.os === 'android' ? googlePlayPage() : settings.APP_STORE_APP_URL;

/** For somebody who agreed to rate the app; it opens the page in either store. */
export async function openAppGoogleStore(): Promise<void> {
  try {
    await opener.openURL(appStorePage() ?? '');
  } catch {
    alerts.alert('Ops, não conseguimos abrir a loja', 'Procure por nós na sua loja', [{ text: 'Ok' }], {
      cancelable: true,
    });
  }
}
