import { device } from '@/platform/device';
import { opener } from '@/platform/opener';
import { settings } from '@/platform/settings';

const isOfAmeDigital = (link: string): boolean => link.startsWith('amedigital');

/** Opens the wallet that a link pays with, or the page where the wallet can be had. Fails when neither opens. */
export async function openPaymentLink(link: string): Promise<void> {
  try {
    await opener.openURL(link);
  } catch (failure) {
    const storePage = device.os === 'ios' ? settings.AME_APP_STORE_URL : settings.AME_GOOGLE_PLAY_URL;
    if (!isOfAmeDigital(link) || !storePage) throw failure;
    await opener.openURL(storePage);
  }
}
