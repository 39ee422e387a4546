import type { PlaceRef } from '@/services/navigation/routeParams';

/** What the analytics are told of a place that was pressed in a list. */
export const clickedPlace = ({
  _id,
  nomeExibicao,
  aceitaPedidosFechado,
  isAberto,
  municipioId,
  precoEntrega,
  pagamentoOnlineIsAtivo,
  isExclusivo = false,
}: PlaceRef) => ({
  _id,
  nomeExibicao,
  aceitaPedidosFechado,
  isAberto,
  municipioId,
  precoEntrega,
  pagamentoOnlineIsAtivo,
  isExclusivo,
});
