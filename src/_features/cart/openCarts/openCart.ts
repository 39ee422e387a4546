import type { ShoppingCartSummary } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { navigate } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';

export function registerNavigateAnalytic({ _id, place }: ShoppingCartSummary): void {
  const { nomeExibicao, municipioId } = place;
  AnalyticsAdapter.registerEventOnDatabase('USUARIO_ACESSA_CARRINHO_VIA_LISTAGEM', {
    carrinhoId: _id,
    place: { _id: place._id, nomeExibicao, municipioId },
  });
}

/** The cart screen of that place, from which the person can change to another open cart. */
export const openCart = ({ place }: ShoppingCartSummary): void =>
  navigate(Routes.carrinhoLista, { place, isLatestShoppingCartsVisible: true });
