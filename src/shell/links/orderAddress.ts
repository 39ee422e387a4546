type OrderAddress = { usuarioId: string; codigo: string };

const ORDER_ADDRESS = /([0-9a-f]{24})\/pedido\/([A-Z0-9]{6})/;

/** The person and the order that a push's address names; null when it names none. */
export function readOrderAddress(launchURL: string | undefined): OrderAddress | null {
  const [, usuarioId, codigo] = ORDER_ADDRESS.exec(launchURL?.split('://').pop() ?? '') ?? [];
  return usuarioId && codigo ? { usuarioId, codigo } : null;
}
