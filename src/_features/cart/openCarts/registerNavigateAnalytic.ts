import type { ShoppingCartSummary } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';

export function registerNavigateAnalytic({ _id, place }: ShoppingCartSummary): void {
  const { nomeExibicao, municipioId } = place;
  AnalyticsAdapter.registerEventOnDatabase('USUARIO_ACESSA_CARRINHO_VIA_LISTAGEM', {
    carrinhoId: _id,
    place: { _id: place._id, nomeExibicao, municipioId },
  });
}
