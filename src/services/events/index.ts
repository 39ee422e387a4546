import type { Id } from '@/records';
import { createEventBus } from './eventBus';

export const TD_EVENTS = {
  PEDIDO_STATUS_CHANGED: 'PEDIDO_STATUS_CHANGED',
  PEDIDO_NEW_MESSAGE: 'PEDIDO_NEW_MESSAGE',
  SCROLL_TOP_PLACE_LIST: 'SCROLL_TOP_PLACE_LIST',
  SCROLL_TOP_CATEGORIA_LIST: 'SCROLL_TOP_CATEGORIA_LIST',
  APP_BACKGROUND: 'APP_BACKGROUND',
  APP_FOREGROUND: 'APP_FOREGROUND',
  DESTINO_ENTREGA_FETCHED: 'DESTINO_ENTREGA_FETCHED',
  ORDER_COMPLETED: 'ORDER_COMPLETED',
  UNIQUE_BASE_CES: 'UNIQUE_BASE_CES',
} as const;

type OrderReference = { codigo: string; usuarioId?: Id };

type Payloads = {
  [Name in keyof typeof TD_EVENTS]: Name extends 'PEDIDO_STATUS_CHANGED' | 'PEDIDO_NEW_MESSAGE'
    ? OrderReference
    : undefined;
};

/** Carries events to screens that share neither a parent nor a field of the store. */
const appEventBus = createEventBus<Payloads>();

export default appEventBus;
