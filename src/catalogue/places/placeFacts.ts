import { moneyLabel } from '@/helpers';
import type { PlaceRecord } from '@/records';

/** Nothing for a place that names no fee. */
export function deliveryFeeText({ precoEntrega }: Pick<PlaceRecord, 'precoEntrega'>): string {
  if (precoEntrega === 0) return 'grátis';
  return precoEntrega && precoEntrega > 0 ? moneyLabel(precoEntrega) : '';
}

/** Cards that the delivery person takes; places name them in either case. */
export const takesCards = ({ formasPagamento }: Pick<PlaceRecord, 'formasPagamento'>): boolean =>
  Array.isArray(formasPagamento) && formasPagamento.some((sigla) => /credito|debito/i.test(sigla));

export type ClosedState = { placeStatus: string; nextOpenTime: string; acceptsOrderWhileClosed: boolean };

export function closedState(place: PlaceRecord): ClosedState | null {
  if (place.isAberto) return null;
  if (place.isEmBreve) return { placeStatus: 'EM BREVE', nextOpenTime: '', acceptsOrderWhileClosed: false };
  return {
    placeStatus: 'FECHADO',
    nextOpenTime: place.proximaAbertura ? `abre ${place.proximaAbertura.toLowerCase()}` : '',
    acceptsOrderWhileClosed: place.aceitaPedidosFechado === true,
  };
}
