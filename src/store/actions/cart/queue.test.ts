import type { PlaceProduct } from '@/records';
import { SMALL_CHANGE } from '@/services/http/lostReply';
import { pause } from '@/services/inTime';
import { openMarketplace } from '@/testing/marketplace';
import { randomFrom } from '@/testing/randomFrom';
import type { Sandbox } from '../../../../sandbox/server';
import { selectIsCartChanging } from '../../selectors';
import { DONA_NICE, openCartTester, PADARIA, SABOR_DA_BARRA, TILE } from '../../testing/cartTester';
import { addProdutoCarrinho, alterProdutoQuantidade, editCarrinho, removerCarrinho } from '../cartActions';
import { PACE } from './wishes';

let sandbox: Sandbox;
beforeEach(async () => {
  jest.replaceProperty(PACE, 'quietMs', 30);
  jest.replaceProperty(SMALL_CHANGE, 'looksAfter', [10]);
  sandbox = await openMarketplace();
});
afterEach(() => sandbox.close());

const OUTCOMES = [
  { delayMs: 40 },
  { delayMs: 80 },
  { drop: true },
  { drop: 'done' },
  { drop: 'done', delayMs: 60 },
  { body: { r: false, errors: ['Agora não'] } },
  { status: 500, body: {} },
] as const;

const PATHS = [
  '/carrinhos/addProduto',
  '/carrinhos/editar-pedido',
  '/carrinhos/alterQuantidade',
  '/carrinhos/*',
  '/carrinhos/place/*/usuario/*',
];

const SEED = Number(process.env.CART_SEED) || Date.now() % 1_000_000;

test(`whatever people and the network do, the cart on show is the server's (CART_SEED=${SEED} repeats it)`, async () => {
  const random = randomFrom(SEED);
  const { dispatch, open, press, at, linesAt, notesAt, quantitiesAt, plainProducts, places, state } =
    openCartTester(sandbox);
  const special = sandbox.db.products.where(
    ({ placeId, isPesavel, controlaEstoque }) => placeId === DONA_NICE && Boolean(isPesavel || controlaEstoque),
  ) as PlaceProduct[];
  const menus = {
    [DONA_NICE]: [...plainProducts(DONA_NICE).slice(0, 2), ...special],
    [SABOR_DA_BARRA]: plainProducts(SABOR_DA_BARRA).slice(0, 2),
    [PADARIA]: plainProducts(PADARIA).slice(0, 3),
  };
  const ends: Promise<unknown>[] = [open(DONA_NICE)];

  for (let step = 0; step < 150; step += 1) {
    const placeId = random.oneOf(Object.keys(menus));
    const product = random.oneOf(menus[placeId] ?? []);
    const lineId = random.oneOf(at(placeId).cart?.produtos ?? [])?._id ?? product._id;
    const observacao = random.oneOf(['', 'sem sal', 'quente']);
    const acts = {
      more: () => press(product, 'increment', observacao),
      andMore: () => press(product),
      less: () => press(product, 'decrement'),
      add: () => {
        const quantidade = 1 + random.upTo(2);
        const line = { product, variacoes: [], quantidade, observacao: `pedido ${step}`, analytics: TILE };
        return dispatch(addProdutoCarrinho(line));
      },
      edit: () =>
        dispatch(editCarrinho({ placeId, produtoCarrinhoId: lineId, quantidade: 1 + random.upTo(4), analytics: TILE })),
      note: () => dispatch(editCarrinho({ placeId, produtoCarrinhoId: product._id, observacao, analytics: TILE })),
      remove: () => dispatch(alterProdutoQuantidade(placeId, lineId, 0)),
      empty: () => (random.upTo(3) ? press(product) : dispatch(removerCarrinho(placeId))),
      open: () => open(placeId),
      trouble: async () => void sandbox.rules.add({ path: random.oneOf(PATHS), ...random.oneOf([...OUTCOMES]) }),
      pause: () => pause(random.upTo(80)),
    };
    const act = random.oneOf(Object.keys(acts) as (keyof typeof acts)[]);
    const end = acts[act]();
    ends.push(end);
    if (act === 'pause') await end;
  }
  await Promise.all(ends);
  sandbox.rules.remove();

  for (const placeId of Object.keys(menus)) {
    // Where the app says that it could not read the cart, the person asks again.
    if (at(placeId).status === 'failed' || at(placeId).status === 'idle') await open(placeId);
    const { cart, quantities } = at(placeId);
    expect(cart?.produtos?.map(({ produtoId, quantidade }) => [produtoId, quantidade])).toEqual(linesAt(placeId));
    expect(quantities).toEqual(quantitiesAt(placeId));
    const added = notesAt(placeId).filter((note) => note.startsWith('pedido'));
    expect(new Set(added).size).toBe(added.length);
  }
  expect(Object.keys(places().carts).some((placeId) => selectIsCartChanging(placeId)(state()))).toBe(false);
});
