import { ORDERS_STACK_ROUTES, Routes } from '@/services/navigation/routes';

type GetId = (options: { params: Readonly<object | undefined> }) => string | undefined;

const idIn =
  (record: string, member: string): GetId =>
  ({ params }) =>
    (params as Record<string, Record<string, string> | undefined> | undefined)?.[record]?.[member];

/** Screens that belong to one record: their loads run when they mount, so another record needs another screen. */
export const recordOf: Record<string, GetId | undefined> = {
  [Routes.placeProfile]: idIn('place', '_id'),
  [Routes.carrinhoLista]: idIn('place', '_id'),
  [Routes.product]: idIn('product', '_id'),
  [ORDERS_STACK_ROUTES.ORDER_DETAILS]: idIn('pedido', 'codigo'),
  [Routes.chat]: idIn('chatObject', '_id'),
};
