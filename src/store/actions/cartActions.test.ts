import { waitFor } from '@testing-library/react-native';
import { phone } from '@/platform/phone';
import type { CartAnalytics, ChosenPaymentMethod, PlaceProduct } from '@/records';
import { queryClient } from '@/services/cache';
import { SMALL_CHANGE } from '@/services/http/lostReply';
import { pause } from '@/services/inTime';
import { setupStore } from '@/store';
import { openMarketplace } from '@/testing/marketplace';
import type { Sandbox } from '../../../sandbox/server';
import { askAs } from '../../../sandbox/testing';
import { AUTH_ACTIONS } from '../actionTypes';
import { selectIsCartChanging, selectProductOnCart, selectProductQuantity } from '../selectors';
import { DONA_NICE, openCartTester, PADARIA, SABOR_DA_BARRA, TILE } from '../testing/cartTester';
import { changesOf } from '../testing/changesOf';
import { BARRA } from '../testing/signedInStore';
import { logOut } from './authActions';
import { PACE } from './cart/wishes';
import {
  addProdutoCarrinho,
  alterProdutoQuantidade,
  editCarrinho,
  GET_LATEST_SHOPPING_CARTS,
  getCarrinho,
  keepPaymentOfCart,
  removerCarrinho,
  updateCartProductQuantity,
} from './cartActions';
import {
  openCarrinhoFinalizandoDigitalWalletModal,
  openCarrinhoFinalizandoModal,
  sucessoCarrinhoWithDigitalPayment,
} from './noticeActions';

const ANALYTICS: CartAnalytics = { layout: 'FOOD_A' };
const CASH = { sigla: 'DINHEIRO' };
const ORDER = { pedidoId: 'p', pedidoCodigo: 'P', codigo: 'P', wasTotallyPaidWithCashback: false };
const READ = '/carrinhos/place/*/usuario/*';
const NO_CART = { errors: ['Carrinho não encontrado'] };
const ADD = '/carrinhos/addProduto';
const EDIT = '/carrinhos/editar-pedido';

let sandbox: Sandbox;
beforeAll(async () => {
  // A second lasts only a twentieth of one here.
  jest.replaceProperty(PACE, 'quietMs', 50);
  jest.replaceProperty(SMALL_CHANGE, 'looksAfter', [50, 100, 150]);
});
beforeEach(async () => {
  sandbox = await openMarketplace();
  phone.records = {};
});
afterEach(() => sandbox.close());

const sent = (path: string) => sandbox.log.list({ path }).map(({ body }) => body as Record<string, unknown>);
const add = (product: PlaceProduct, quantidade = 1, observacao = '') =>
  addProdutoCarrinho({ product, variacoes: [], quantidade, observacao, analytics: ANALYTICS });

type Tester = Pick<ReturnType<typeof openCartTester>, 'dispatch' | 'at'>;

const payWith = (chosenFormOfPayment: ChosenPaymentMethod, { dispatch, at }: Tester, placeId: string) =>
  dispatch(keepPaymentOfCart(at(placeId).cart?._id ?? '', { chosenFormOfPayment }));

/** Ana at a place whose cart has arrived. */
async function anaAt(placeId: string) {
  const ana = openCartTester(sandbox);
  await ana.open(placeId);
  const [first, second] = ana.plainProducts(placeId).filter(({ _id }) => !(_id in ana.at(placeId).quantities)) as [
    PlaceProduct,
    PlaceProduct,
  ];
  return { ...ana, first, second };
}

test('a guest is asked to sign in, and nothing is sent or stepped', async () => {
  const store = setupStore();
  store.dispatch({ type: AUTH_ACTIONS.SET_VISITANTE_LOGADO, payload: true });
  store.dispatch({ type: AUTH_ACTIONS.SET_HAS_USER_SEEN_SCHEDULED_DELIVERY, payload: true });
  const before = store.getState();
  const product = sandbox.db.products.all()[0] as PlaceProduct;
  await store.dispatch(add(product));
  await store.dispatch(updateCartProductQuantity({ product, operation: 'increment', analytics: TILE }));
  await store.dispatch(getCarrinho(DONA_NICE));
  expect(changesOf(before, store.getState())).toEqual({ auth: { isLoginToPurchaseModalVisible: true } });
});

describe('presses on a product', () => {
  test('show at once, and are sent as one total with the last note, counted once', async () => {
    const { press, first, at, linesAt, state, notesAt } = await anaAt(DONA_NICE);
    const last = [press(first), press(first), press(first, 'increment', 'sem sal')].at(-1);
    expect(at(DONA_NICE).quantities[first._id]).toBe(3);
    expect(selectIsCartChanging(DONA_NICE)(state())).toBe(true);
    expect(await last).toEqual({ status: 'done' });
    expect(selectIsCartChanging(DONA_NICE)(state())).toBe(false);
    expect(linesAt(DONA_NICE).at(-1)).toEqual([first._id, 3]);
    expect(notesAt(DONA_NICE).at(-1)).toBe('sem sal');
    expect(sent(ADD)).toHaveLength(1);
    await waitFor(() => expect(phone.records.analytics).toHaveLength(2));
    expect(phone.records.analytics).toEqual(
      expect.arrayContaining([
        expect.objectContaining({ name: 'add_to_cart', params: expect.objectContaining({ quantity: 3 }) }),
      ]),
    );
  });

  test('begin a cart with the analytics of any other, and report no fault', async () => {
    const { press, first, state } = await anaAt(PADARIA);
    expect(await press(first)).toEqual({ status: 'done' });
    await waitFor(() => expect(phone.records.analytics).toHaveLength(2));
    expect(state().system.debugErrorCodeIdentifier).toEqual([]);
  });

  test('change the line that stands, keep its note, and send nothing when they end where they began', async () => {
    const { press, at, plainProducts } = await anaAt(DONA_NICE);
    const product = plainProducts(DONA_NICE).find(({ _id }) => _id in at(DONA_NICE).quantities) as PlaceProduct;
    await Promise.all([press(product), press(product, 'decrement')]);
    expect(sent(EDIT)).toEqual([]);
    await press(product);
    expect(sent(EDIT)).toEqual([expect.objectContaining({ quantidade: 2, variacoes: [] })]);
    await Promise.all([press(product, 'decrement'), press(product, 'decrement'), press(product, 'decrement')]);
    expect(at(DONA_NICE).quantities).not.toHaveProperty(product._id);
  });

  test('are sent on a phone that sets its clock back meanwhile', async () => {
    const { press, first } = await anaAt(DONA_NICE);
    const pressed = press(first);
    const anHourAgo = Date.now() - 3_600_000;
    const clock = jest.spyOn(Date, 'now').mockReturnValue(anHourAgo);
    expect(await pressed).toEqual({ status: 'done' });
    clock.mockRestore();
  });

  test('before the cart has arrived count on top of it, as far as the stock goes', async () => {
    const { press, open, at, linesAt, state } = openCartTester(sandbox);
    const [line] = sandbox.db.carts.where(({ placeId }) => placeId === SABOR_DA_BARRA)[0]?.lines ?? [];
    if (!line) throw new Error('The cart is empty');
    line.quantidade = 3;
    const product = sandbox.db.products.get(line.produtoId) as PlaceProduct;
    sandbox.rules.add({ path: READ, delayMs: 100 });
    open(SABOR_DA_BARRA);
    await press(product);
    expect(linesAt(SABOR_DA_BARRA)).toEqual([[product._id, 4]]);

    Object.assign(product, { controlaEstoque: true, qtdEstoque: 5 });
    const later = openCartTester(sandbox);
    sandbox.rules.add({ path: READ, delayMs: 100 });
    later.open(SABOR_DA_BARRA);
    await Promise.all([later.press(product), later.press(product)]);
    expect(linesAt(SABOR_DA_BARRA)).toEqual([[product._id, 5]]);
    expect(later.at(SABOR_DA_BARRA).quantities[product._id]).toBe(5);
    expect(later.state().notification.generalErrorMsg).toBe('Você atingiu o limite de estoque desse produto');
    expect([state().notification.screen, at(SABOR_DA_BARRA).status]).toEqual(['', 'ready']);
  });

  test('while the first add is still out make one line', async () => {
    const { press, first, linesAt } = await anaAt(DONA_NICE);
    sandbox.rules.add({ path: ADD, held: true });
    const add1 = press(first);
    await waitFor(() => expect(sent(ADD)).toHaveLength(1));
    const add2 = press(first);
    sandbox.rules.release();
    await Promise.all([add1, add2]);
    expect(linesAt(DONA_NICE).filter(([productId]) => productId === first._id)).toEqual([[first._id, 2]]);
  });

  test('change the line whose quantity is on show, of several lines of a product', async () => {
    const { press, first, dispatch, at, linesAt, state } = await anaAt(DONA_NICE);
    await dispatch(add(first, 2));
    await dispatch(add(first, 5));
    expect(at(DONA_NICE).quantities[first._id]).toBe(2);
    await press(first);
    expect(linesAt(DONA_NICE).slice(-2)).toEqual([
      [first._id, 3],
      [first._id, 5],
    ]);
    expect(selectProductOnCart(DONA_NICE, first._id)(state())?.quantidade).toBe(3);
    expect(selectProductQuantity(DONA_NICE, first._id)(state())).toBe(3);
  });

  test.each([
    [{ controlaEstoque: true, qtdEstoque: 3 }, 'increment', 3],
    [{ controlaEstoque: true, qtdEstoque: 3 }, 'decrement', 2],
    [{ controlaEstoque: true, qtdEstoque: -1 }, 'increment', 4],
    [{ controlaEstoque: true, qtdEstoque: undefined }, 'increment', 4],
    [{ controlaEstoque: false, qtdEstoque: 3 }, 'increment', 4],
  ] as const)('with a stock of %j an %s of 3 gives %d', async (stock, operation, expected) => {
    const { press, first, dispatch, at, state } = await anaAt(DONA_NICE);
    await dispatch(add(first, 3));
    const pressed = press({ ...first, ...stock }, operation);
    expect(at(DONA_NICE).quantities[first._id]).toBe(expected);
    expect(selectIsCartChanging(DONA_NICE)(state())).toBe(expected !== 3);
    expect(state().notification.generalErrorMsg).toBe(
      expected === 3 ? 'Você atingiu o limite de estoque desse produto' : '',
    );
    await pressed;
  });
});

describe('the cart of a place', () => {
  test.each([
    ['errors, which say that it is gone', { body: NO_CART }, true],
    ['a failure', { status: 500 }, undefined],
  ])('stays after %s', async (_name, outcome, isGone) => {
    const { dispatch, at } = await anaAt(DONA_NICE);
    const before = at(DONA_NICE);
    sandbox.rules.add({ path: READ, ...outcome });
    expect(await dispatch(getCarrinho(DONA_NICE))).toEqual({ status: 'failed' });
    expect(at(DONA_NICE)).toEqual({ ...before, status: 'failed', isGone });
    expect(await dispatch(getCarrinho(DONA_NICE))).toEqual({ status: 'done' });
    expect(at(DONA_NICE)).toEqual(before);
  });

  test('begins with its first product, where the server answers with errors while there is none', async () => {
    const { dispatch, open, press, plainProducts, at, linesAt } = openCartTester(sandbox);
    const [first, second] = plainProducts(PADARIA) as [PlaceProduct, PlaceProduct];
    sandbox.rules.add({ path: READ, body: NO_CART, times: 0 });
    expect(await open(PADARIA)).toEqual({ status: 'done' });
    expect(at(PADARIA)).toMatchObject({ status: 'ready', cart: { place: { _id: PADARIA }, quantidadeProdutos: 0 } });

    // A lost product may still be on its way to the server: only the person sends another.
    sandbox.rules.add({ path: ADD, drop: true });
    expect(await press(first)).toEqual({ status: 'failed' });
    expect(await press(second)).toEqual({ status: 'done' });
    expect(linesAt(PADARIA)).toEqual([[second._id, 1]]);
    expect(at(PADARIA).cart?._id).toBeDefined();

    await dispatch(alterProdutoQuantidade(PADARIA, second._id, 0));
    expect(await open(PADARIA)).toEqual({ status: 'done' });
  });

  test('that could not be read is read again before the next product is added to it', async () => {
    const { open, press, plainProducts, at, linesAt } = openCartTester(sandbox);
    const [first] = plainProducts(PADARIA) as [PlaceProduct];
    sandbox.rules.add({ path: READ, status: 500, times: 2 });
    await open(PADARIA);
    expect(at(PADARIA)).toMatchObject({ cart: null, quantities: {}, status: 'failed' });
    expect(await press(first)).toEqual({ status: 'failed' });
    expect(sent(ADD)).toEqual([]);
    expect(await press(first)).toEqual({ status: 'done' });
    expect(linesAt(PADARIA)).toEqual([[first._id, 1]]);
  });

  test('takes what was pressed there, also when another place has been opened since', async () => {
    const { press, first, open, at, linesAt } = await anaAt(DONA_NICE);
    sandbox.rules.add({ path: ADD, held: true });
    const pressed = press(first);
    await open(SABOR_DA_BARRA);
    const other = at(SABOR_DA_BARRA);
    sandbox.rules.release();
    expect(await pressed).toEqual({ status: 'done' });
    expect(linesAt(DONA_NICE).at(-1)).toEqual([first._id, 1]);
    expect(linesAt(SABOR_DA_BARRA)).toHaveLength(1);
    expect(at(SABOR_DA_BARRA)).toBe(other);
  });

  test('keeps two adds right after each other, in the order of the presses', async () => {
    const { first, second, dispatch, linesAt, at } = await anaAt(PADARIA);
    sandbox.rules.add({ path: ADD, delayMs: 100 });
    await Promise.all([dispatch(add(first)), dispatch(add(second, 2))]);
    const both = [
      [first._id, 1],
      [second._id, 2],
    ];
    expect(linesAt(PADARIA)).toEqual(both);
    expect(at(PADARIA).quantities).toEqual(Object.fromEntries(both));
    expect(at(PADARIA).cart?.quantidadeProdutos).toBe(3);
  });

  test('has nothing left of a change that ends after the log-out', async () => {
    const { first, second, press, dispatch, state } = await anaAt(DONA_NICE);
    sandbox.rules.add({ path: ADD, held: true, status: 401, body: {} });
    const changes = [dispatch(add(first)), press(second)];
    await waitFor(() => expect(sent(ADD)).toHaveLength(1));
    await dispatch(logOut());
    dispatch({ type: AUTH_ACTIONS.SET_VISITANTE_LOGADO, payload: true });
    expect(await Promise.all(changes)).toEqual([{ status: 'dropped' }, { status: 'dropped' }]);
    sandbox.log.clear();
    sandbox.rules.release();
    await pause(150);
    expect(sandbox.log.list({ path: '/carrinhos/*' })).toEqual([]);
    expect(state().places.carts).toEqual({});
    expect(state().auth.visitanteLogado).toBe(true);
    expect([state().notification.screen, phone.records.alerts]).toEqual(['', undefined]);
  });
});

describe('a line', () => {
  test('gets a new total in place of the steps that wait, and a new note on top of them', async () => {
    const { first, press, dispatch, state, linesAt, notesAt } = await anaAt(PADARIA);
    await dispatch(add(first, 2, 'quente'));
    const edit = { placeId: PADARIA, produtoCarrinhoId: first._id, analytics: ANALYTICS };
    const steps = press(first);
    await dispatch(editCarrinho({ ...edit, observacao: 'frio' }));
    expect(await steps).toEqual({ status: 'done' });
    expect([linesAt(PADARIA), notesAt(PADARIA)[0]]).toEqual([[[first._id, 3]], 'frio']);

    press(first);
    await dispatch(alterProdutoQuantidade(PADARIA, first._id, 1));
    expect([linesAt(PADARIA), notesAt(PADARIA)[0]]).toEqual([[[first._id, 1]], 'frio']);

    press(first, 'decrement');
    expect(await dispatch(editCarrinho({ ...edit, observacao: 'morno' }))).toEqual({ status: 'done' });
    expect([linesAt(PADARIA), state().notification.screen]).toEqual([[], '']);
  });
});

describe('emptying a cart', () => {
  test('drops what waits, and forgets how it was to be paid', async () => {
    const { first, second, press, dispatch, places, at, linesAt } = await anaAt(PADARIA);
    await dispatch(add(first));
    payWith(CASH, { dispatch, at }, PADARIA);
    const steps = press(second);
    expect(await dispatch(removerCarrinho(PADARIA))).toEqual({ status: 'done' });
    expect(await steps).toEqual({ status: 'dropped' });
    expect(linesAt(PADARIA)).toEqual([]);
    expect(at(PADARIA).quantities).toEqual({});
    expect(places().littleCartIdAssociatedWithFormOfPayment.size).toBe(0);
  });

  test.each([
    ['an error status', { status: 404, body: {} }],
    ['a word', { body: { r: false, ...NO_CART } }],
  ])('works for one that the server no longer holds, and refuses to remove with %s', async (_name, refusal) => {
    const { dispatch, state, at } = await anaAt(DONA_NICE);
    sandbox.rules.add({ path: READ, body: NO_CART, times: 0 });
    await dispatch(getCarrinho(DONA_NICE));
    sandbox.rules.add({ method: 'DELETE', path: '/carrinhos/*', ...refusal });
    expect(await dispatch(removerCarrinho(DONA_NICE))).toEqual({ status: 'done' });
    await waitFor(() => expect(at(DONA_NICE).waiting).toEqual([]));
    expect(at(DONA_NICE)).toMatchObject({ status: 'ready', quantities: {}, cart: { quantidadeProdutos: 0 } });
    expect([state().notification.screen, phone.records.alerts]).toEqual(['', undefined]);
  });

  test('line by line does the same', async () => {
    const { first, dispatch, places, at } = await anaAt(PADARIA);
    await dispatch(add(first));
    payWith(CASH, { dispatch, at }, PADARIA);
    await dispatch(alterProdutoQuantidade(PADARIA, first._id, 0));
    expect(at(PADARIA).cart?.quantidadeProdutos).toBe(0);
    expect(places().littleCartIdAssociatedWithFormOfPayment.size).toBe(0);
  });
});

describe('a change without a good end', () => {
  test.each([
    ['was made', 'done'],
    ['never arrived', true],
  ] as const)('whose reply is lost is sent once, whether it %s', async (_name, drop) => {
    const { first, second, press, dispatch, linesAt, at, quantitiesAt } = await anaAt(PADARIA);
    const isMade = drop === 'done';
    const outcome = { status: isMade ? 'done' : 'failed' };
    sandbox.rules.add({ path: ADD, drop });
    expect(await dispatch(add(first, 2))).toEqual(outcome);
    expect(await press(second)).toEqual({ status: 'done' });
    sandbox.rules.add({ path: EDIT, drop });
    expect(await press(second)).toEqual(outcome);
    expect(linesAt(PADARIA)).toEqual([...(isMade ? [[first._id, 2]] : []), [second._id, isMade ? 2 : 1]]);
    expect(at(PADARIA).quantities).toEqual(quantitiesAt(PADARIA));
    expect([sent(ADD), sent(EDIT)].map(({ length }) => length)).toEqual([2, 1]);
  });

  test('that emptied the cart, or took out its last line, is known by the cart that is no more', async () => {
    const { first, dispatch, at } = await anaAt(PADARIA);
    for (const path of ['/carrinhos/alterQuantidade', '/carrinhos/*']) {
      await dispatch(add(first));
      sandbox.rules.add({ path, drop: 'done' });
      sandbox.rules.add({ path: READ, body: NO_CART });
      const lineId = at(PADARIA).cart?.produtos?.[0]?._id ?? '';
      const removal = path.endsWith('*') ? removerCarrinho(PADARIA) : alterProdutoQuantidade(PADARIA, lineId, 0);
      expect(await dispatch(removal)).toEqual({ status: 'done' });
      expect(at(PADARIA).quantities).toEqual({});
      sandbox.rules.remove();
    }
    expect(phone.records.alerts).toBeUndefined();
  });

  test.each([
    ['a gateway has answered', { status: 504 }],
    ['the connection was cut', { drop: true }],
  ])('is made once, also when the server makes it after %s', async (_name, outcome) => {
    const { first, dispatch, linesAt, at } = await anaAt(DONA_NICE);
    const before = linesAt(DONA_NICE);
    sandbox.rules.add({ path: ADD, ...outcome });
    const added = dispatch(add(first));
    await waitFor(() => expect(sent(ADD)).toHaveLength(1));
    const line = { produtoId: first._id, variacoes: [], quantidade: 1, observacao: '' };
    setTimeout(() => askAs(sandbox, '0001', 'POST', ADD, { carrinhoId: at(DONA_NICE).cart?._id, ...line }), 30);
    expect(await added).toEqual({ status: 'done' });
    expect(linesAt(DONA_NICE)).toEqual([...before, [first._id, 1]]);
    expect(phone.records.alerts).toBeUndefined();
  });

  test('is looked for also where the server answers with errors while there is no cart', async () => {
    const { open, dispatch, plainProducts, linesAt } = openCartTester(sandbox);
    const [first] = plainProducts(PADARIA) as [PlaceProduct];
    sandbox.rules.add({ path: READ, body: NO_CART, times: 0 });
    await open(PADARIA);
    sandbox.rules.add({ path: ADD, status: 504 });
    const added = dispatch(add(first));
    await waitFor(() => expect(sent(ADD)).toHaveLength(1));
    setTimeout(() => {
      sandbox.rules.remove();
      askAs(sandbox, '0001', 'POST', ADD, { produtoId: first._id, variacoes: [], quantidade: 1, observacao: '' });
    }, 30);
    expect(await added).toEqual({ status: 'done' });
    expect(linesAt(PADARIA)).toEqual([[first._id, 1]]);
    expect(phone.records.alerts).toBeUndefined();
  });

  test('refused, tells every reason, shows what stands and has the open carts read again', async () => {
    const { first, press, state, at, quantitiesAt } = await anaAt(DONA_NICE);
    const openCarts = [GET_LATEST_SHOPPING_CARTS, BARRA._id];
    queryClient.setQueryData(openCarts, { shoppingCarts: [], productTotalCount: 0 });
    const errors = ['Acabou', 'Volte amanhã'];
    sandbox.rules.add({ path: ADD, body: { r: false, errors } });
    expect(await press(first)).toEqual({ status: 'refused', errors });
    expect(state().notification).toMatchObject({
      screen: 'GENERAL_ERROR_MODAL',
      generalErrorMsg: 'Acabou\nVolte amanhã',
    });
    expect(at(DONA_NICE).quantities).toEqual(quantitiesAt(DONA_NICE));
    expect(queryClient.getQueryState(openCarts)?.isInvalidated).toBe(true);
  });

  test.each([
    ['an empty one', undefined],
    ['errors', NO_CART],
  ])('adds to a new cart when another phone has emptied this one, and the server shows %s', async (_name, body) => {
    const { first, dispatch, at, linesAt, state } = await anaAt(DONA_NICE);
    const { _id = '', produtos: [line] = [] } = at(DONA_NICE).cart ?? {};
    await askAs(sandbox, '0001', 'DELETE', `/carrinhos/${_id}`);
    if (body) sandbox.rules.add({ path: READ, body });
    expect(await dispatch(add(first, 2))).toEqual({ status: 'done' });
    expect([linesAt(DONA_NICE), state().notification.screen]).toEqual([[[first._id, 2]], '']);
    // Tests before this one may still be sending theirs.
    const own = expect.objectContaining({ name: 'add_to_cart', params: expect.objectContaining({ quantity: 2 }) });
    await waitFor(() => expect(phone.records.analytics?.filter((one) => own.asymmetricMatch(one))).toHaveLength(1));
    expect(await dispatch(alterProdutoQuantidade(DONA_NICE, line?._id ?? '', 3))).toMatchObject({ status: 'refused' });
  });

  test('on a broken line tells it once for all that waited, and shows what stands', async () => {
    const { plainProducts, press, dispatch, state, at, quantitiesAt } = await anaAt(PADARIA);
    for (const path of [ADD, READ]) sandbox.rules.add({ path, drop: true, times: 0 });
    const changes = plainProducts(PADARIA)
      .slice(0, 5)
      .map((product, at) => (at % 2 ? press(product) : dispatch(add(product))));
    expect(await Promise.all(changes)).toEqual(changes.map(() => ({ status: 'failed' })));
    expect(phone.records.alerts).toHaveLength(1);
    expect(phone.records.alerts?.[0]).toMatchObject({ title: 'Opa, isso não era para ter acontecido' });
    expect(state().system.debugErrorCodeIdentifier).toContain(15);
    expect(at(PADARIA).quantities).toEqual(quantitiesAt(PADARIA));
  });

  test.each([
    ['an edit is told', true],
    ['an add is not', false],
  ])('answered with nothing: %s', async (_name, isEdit) => {
    const { first, dispatch, state } = await anaAt(PADARIA);
    if (isEdit) await dispatch(add(first));
    sandbox.rules.add({ path: isEdit ? EDIT : ADD, body: {} });
    const edit = editCarrinho({ placeId: PADARIA, produtoCarrinhoId: first._id, quantidade: 9, analytics: ANALYTICS });
    expect(await dispatch(isEdit ? edit : add(first))).toEqual({ status: 'failed' });
    expect(phone.records.alerts?.length ?? 0).toBe(isEdit ? 1 : 0);
    expect(state().system.debugErrorCodeIdentifier.includes(14)).toBe(isEdit);
  });
});

describe('the way to pay', () => {
  test('belongs to its cart, and keeps what is not changed', async () => {
    const tester = await anaAt(DONA_NICE);
    await tester.open(SABOR_DA_BARRA);
    payWith(CASH, tester, DONA_NICE);
    payWith({ sigla: 'PICPAY' }, tester, SABOR_DA_BARRA);
    tester.dispatch(keepPaymentOfCart(tester.at(DONA_NICE).cart?._id ?? '', { changeValue: 50 }));
    expect([...tester.places().littleCartIdAssociatedWithFormOfPayment.values()]).toEqual([
      { chosenFormOfPayment: CASH, changeValue: 50 },
      { chosenFormOfPayment: { sigla: 'PICPAY' }, changeValue: 0 },
    ]);
  });

  test.each([
    ['at once', openCarrinhoFinalizandoModal()],
    ['while its wallet is still to confirm', openCarrinhoFinalizandoDigitalWalletModal({ sigla: 'PIX' })],
  ])('is forgotten with the cart that became an order, %s', async (_name, begin) => {
    const { dispatch, open, places, at } = await anaAt(DONA_NICE);
    payWith(CASH, { dispatch, at }, DONA_NICE);
    dispatch(begin as ReturnType<typeof openCarrinhoFinalizandoDigitalWalletModal>);
    // A link may open another place meanwhile.
    await open(SABOR_DA_BARRA);
    dispatch(sucessoCarrinhoWithDigitalPayment(ORDER));
    expect([at(DONA_NICE).cart, places().littleCartIdAssociatedWithFormOfPayment.size]).toEqual([null, 0]);
    expect(at(SABOR_DA_BARRA).cart?.place?._id).toBe(SABOR_DA_BARRA);
  });

  test('does not come back with its cart when a reply from before the order arrives late', async () => {
    const { dispatch, open, at, linesAt, usuario } = await anaAt(DONA_NICE);
    sandbox.rules.add({ path: READ, held: true });
    const late = open(DONA_NICE);
    await waitFor(() => expect(sent(READ)).toHaveLength(2));
    dispatch(openCarrinhoFinalizandoModal());
    const ordered = sandbox.db.carts.find((cart) => cart.usuarioId === usuario._id && cart.placeId === DONA_NICE);
    sandbox.db.carts.delete(ordered?._id ?? '');
    dispatch(sucessoCarrinhoWithDigitalPayment(ORDER));
    const next = open(DONA_NICE);
    sandbox.rules.release();
    await Promise.all([late, next]);
    await waitFor(() => expect(at(DONA_NICE).quantities).toEqual({}));
    expect(linesAt(DONA_NICE)).toEqual([]);
  });
});
