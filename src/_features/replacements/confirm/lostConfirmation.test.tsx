import { renderHook } from '@testing-library/react-native';
import type { ConfirmSuggestionsPayload } from '@/records';
import { LOOKS_AFTER, LOOKS_AFTER_ERROR } from '@/services/http/lostReply';
import { pause } from '@/services/inTime';
import { signedInStore } from '@/store/testing/signedInStore';
import { inApp } from '@/testing/inApp';
import { sharedMarketplace } from '@/testing/marketplace';
import type { StoredOrder } from '../../../../sandbox/data/orders';
import { usePutConfirmOrderSuggestionsReplacements } from './usePutConfirmOrderSuggestionsReplacements';

const CONFIRM = '/orders/*/products/suggestions/confirm';

const marketplace = sharedMarketplace();
beforeAll(() => {
  for (const pauses of [LOOKS_AFTER, LOOKS_AFTER_ERROR]) pauses.splice(0, pauses.length, 20, 20, 20, 20);
});

const looks = () => marketplace.log.list({ path: '/pedidos/usuario/codigo/*' }).length;

function confirm(codigo: string) {
  const { store } = signedInStore(marketplace);
  const order = marketplace.db.orders.find((one) => one.codigo === codigo) as StoredOrder;
  const { result } = renderHook(usePutConfirmOrderSuggestionsReplacements, inApp(store));
  const payload = { replacedProducts: {} } as ConfirmSuggestionsPayload;
  const ending = result.current.putConfirmOrderSuggestionsReplacements({ order, payload });
  return { order, ending, notice: () => store.getState().notification };
}

test.each([{ drop: true }, { status: 504 }, { status: 500 }])(
  'choices that reach the place after a failure count (%j)',
  async (loss) => {
    marketplace.rules.add({ path: CONFIRM, ...loss });
    marketplace.rules.add({ path: '/pedidos/usuario/codigo/*', drop: true });
    const { order, ending, notice } = confirm('TROC01');
    while (looks() < 2) await pause(5);
    order.hasUserConfirmedSuggestion = true;
    expect(await ending).toMatchObject({ order: { codigo: 'TROC01' }, isAsChosen: true });
    expect(notice()).toMatchObject({ apiConnectionError: false, avisoManutencao: false });
    order.hasUserConfirmedSuggestion = false;
  },
);

test('a slow line hardly lengthens the look for them', async () => {
  marketplace.rules.add({ path: CONFIRM, drop: true });
  marketplace.rules.add({ path: '/pedidos/usuario/codigo/*', delayMs: 100, times: 0 });
  await expect(confirm('TROC01').ending).rejects.toThrow();
  expect(looks()).toBe(2);
});

test('a refusal is one, unless the order has the choices already', async () => {
  marketplace.rules.add({ path: CONFIRM, body: { r: false, errors: ['Pagamento recusado'] } });
  const { ending } = confirm('TROC02');
  await expect(ending).rejects.toThrow('Pagamento recusado');
  expect(looks()).toBe(1);
});
