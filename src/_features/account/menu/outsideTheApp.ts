import { BE_A_PARTNER_URL } from '@/config/constants';
import { alerts } from '@/platform/alerts';
import { opener } from '@/platform/opener';
import { settings } from '@/platform/settings';
import { shareSheet } from '@/platform/share';
import type { Id } from '@/records';
import { Requests } from '@/services/requests';
import { openAppGoogleStore } from '@/services/storePage';
import type { AppThunk } from '@/store';
import { sendError } from '@/store/actions/errorActions';
import { tellFailure } from '@/store/actions/noticeActions';

/** Tells the server that the person wants to rate the app, then opens the store if they are still on the menu. */
export const rateApp =
  (usuarioId: Id, isAwaited: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await Requests.setUsuarioCriouAvaliacao(usuarioId);
      if (isAwaited()) await openAppGoogleStore();
    } catch (failure) {
      dispatch(tellFailure());
      const { message, stack } = failure as Error;
      dispatch(sendError(`UsuarioMenuScreen.setUsuarioCriouAvaliacao(). ${message}\n ${stack} }`, 3));
    }
  };

/** A person who closes the phone's sheet is told nothing. */
export const shareApp = (): Promise<unknown> =>
  shareSheet
    .share({
      title: 'Compartilhar',
      message:
        'Ei, estou usando o lumeco para fazer minhas compras. Tem de tudo! Mercado, medicamentos e comida, veja: ',
      url: `https://${settings.LINK_DOMAIN}`,
    })
    .catch(() => {});

export async function openPartnerPage(): Promise<void> {
  try {
    await opener.openURL(BE_A_PARTNER_URL);
  } catch {
    alerts.alert('Ops, não conseguimos abrir a página', 'Por favor, tente novamente mais tarde.', [{ text: 'Ok' }]);
  }
}
