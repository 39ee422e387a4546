import { setOrderStatus } from '../sandbox/routes/orderProgress.ts';
import type { Sandbox } from '../sandbox/server/index.ts';
import type { OrderStatus } from '../src/records/order.ts';
import type { Phone } from './app.ts';

/** The marketplace moves an order on, and the person's phone hands the app what it sends. */
export async function moveOn(sandbox: Sandbox, phone: Phone, codigo: string, status: OrderStatus): Promise<void> {
  const order = sandbox.db.orders.find((one) => one.codigo === codigo);
  if (order) setOrderStatus(sandbox.db, order, status);
  const { launchURL } = sandbox.db.pushes.at(-1) ?? {};
  await phone('push.receive', { launchURL, additionalData: {} });
}

/** An order's way to the door, with what its screen says of it. */
export const WAY_TO_THE_DOOR: [OrderStatus, string][] = [
  ['APROVADO', 'Aprovado'],
  ['EM_PRODUCAO', 'Produção'],
  ['A_CAMINHO', 'Enviado'],
  ['ENTREGUE', 'Pedido Entregue'],
];
