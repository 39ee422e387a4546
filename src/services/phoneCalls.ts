import { phoneLabel } from '@/helpers';
import { alerts } from '@/platform/alerts';
import { clipboard } from '@/platform/clipboard';
import { opener } from '@/platform/opener';
import type { PlaceRecord } from '@/records';

const COPIED_NOTICE_DELAY = 500;

/** Opens the dialler, or leaves the number on the clipboard when the device cannot call. */
export async function openPhoneNumber(number: string, countryCode = ''): Promise<void> {
  try {
    await opener.openURL(`tel:${countryCode}${number}`);
  } catch {
    await clipboard.setString(number);
    setTimeout(() => {
      alerts.alert(
        'Número copiado para área de transferência',
        `Vá até o discador do seu celular e cole o número que foi copiado \n${phoneLabel(number)}`,
        [{ text: 'Ok' }],
        { cancelable: true },
      );
    }, COPIED_NOTICE_DELAY);
  }
}

/** The number at which a place is called. The person is told when there is none: the dialler would open empty. */
export function numberToCall(place: Pick<PlaceRecord, 'celular' | 'telefone'> | undefined): string | undefined {
  const number = place?.celular || place?.telefone;
  if (!number) alerts.tell('Este estabelecimento não informou um telefone');
  return number || undefined;
}
