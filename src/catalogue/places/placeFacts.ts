import type { PlaceRecord } from '@/records';

/** Whether the delivery person takes cards. Some places write the names in small letters. */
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
