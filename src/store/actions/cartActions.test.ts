import { waitFor } from '@testing-library/react-native';
import type { Cart, CartAnalytics, PlaceProduct } from '@/records';
import { setupStore } from '@/store';
import { openMarketplace } from '@/testing/marketplace';
import type { Sandbox } from '../../../sandbox/server';
import { idOf } from '../../../sandbox/server/ids';
import { phone } from '../../platform/phone';
import { AUTH_ACTIONS, PLACE_ACTIONS } from '../actionTypes';
import { changesOf } from '../testing/changesOf';
import { signedInStore } from '../testing/signedInStore';
import { logOut } from './authActions';
import {
  addProdutoCarrinho,
  alterProdutoQuantidade,
  editCarrinho,
  getCarrinho,
  removerCarrinho,
  setChangeValue,
  setFormOfPayment,
  updateCartProductQuantity,
} from './cartActions';
import { setPlace } from './placeActions';

/** Ana has carts at these two, and none at the third. */
const [DONA_NICE, SABOR_DA_BARRA, PADARIA] = [idOf('b1', 1), idOf('b1', 15), idOf('b1', 20)] as const;
const ANALYTICS: CartAnalytics = { layout: 'FOOD_A' };
const CASH = { sigla: 'DINHEIRO' };

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await openMarketplace();
});
afterAll(() => sandbox.close());
beforeEach(() => {
  sandbox.rules.remove();
  phone.records = {};
});

const cartRequests = (path: string) => sandbox.log.list({ path });

/** A store that shows Ana's cart at a place. */
async function cartAt(placeId: string) {
  const opened = signedInStore(sandbox);
  const place = sandbox.db.places.get(placeId);
  if (place) opened.dispatch(setPlace(place));
  await opened.dispatch(getCarrinho(placeId, true));
  return { ...opened, places: () => opened.state().places, carrinho: () => opened.state().places.carrinho as Cart };
}

/** A product that can be ordered without choosing anything. */
function plainProduct(placeId: string): PlaceProduct {
  const isPlain = (product: PlaceProduct) =>
    product.placeId === placeId &&
    product.status === 'ATIVO' &&
    !product.isPesavel &&
    !product.controlaEstoque &&
    !product.variacoes?.some(({ escolhaMin }) => escolhaMin > 0);
  return sandbox.db.products.find(isPlain) as PlaceProduct;
}

test('a guest is asked to sign in, and nothing is sent or stepped', async () => {
  const store = setupStore();
  store.dispatch({ type: AUTH_ACTIONS.SET_VISITANTE_LOGADO, payload: true });
  store.dispatch({ type: AUTH_ACTIONS.SET_HAS_USER_SEEN_SCHEDULED_DELIVERY, payload: true });
  const before = store.getState();
  const product = plainProduct(DONA_NICE);
  const cb = jest.fn();
  await store.dispatch(addProdutoCarrinho('', product, [], 1, '', ANALYTICS));
  store.dispatch(updateCartProductQuantity({ product, operation: 'increment', cb }));
  await store.dispatch(getCarrinho(DONA_NICE));
  expect(changesOf(before, store.getState())).toEqual({ auth: { isLoginToPurchaseModalVisible: true } });
  expect(cb).not.toHaveBeenCalled();
});

describe('the quantity step of a product card', () => {
  test("changes that product's quantity and the operation flag, and nothing else", async () => {
    const { dispatch, state, places } = await cartAt(DONA_NICE);
    const before = state();
    const cb = jest.fn();
    const product = { ...plainProduct(DONA_NICE), _id: 'new' };
    dispatch(updateCartProductQuantity({ product, operation: 'increment', multipleToApply: 2, cb }));
    expect(changesOf(before, state())).toEqual({
      places: {
        carrinhoOperationLoading: true,
        cartProductsQuantity: { ...before.places.cartProductsQuantity, new: 2 },
      },
    });
    expect(cb).toHaveBeenCalledWith(2);
    expect(Object.keys(places().cartProductsQuantity).length).toBeGreaterThan(2);
  });

  test('orders nothing less than none', () => {
    const { dispatch, state } = signedInStore(sandbox);
    const cb = jest.fn();
    dispatch(updateCartProductQuantity({ product: { _id: 'p' } as PlaceProduct, operation: 'decrement', cb }));
    expect(cb).toHaveBeenCalledWith(0);
    expect(state().places.cartProductsQuantity).toEqual({ p: 0 });
  });

  test.each([
    [{ controlaEstoque: true, qtdEstoque: 3 }, 'increment', 3],
    [{ controlaEstoque: true, qtdEstoque: 3 }, 'decrement', 2],
    [{ controlaEstoque: true, qtdEstoque: -1 }, 'increment', 4],
    [{ controlaEstoque: true, qtdEstoque: null }, 'increment', 4],
    [{ controlaEstoque: false, qtdEstoque: 3 }, 'increment', 4],
  ] as const)('with a stock of %j an %s of 3 gives %d', (stock, operation, expected) => {
    const { dispatch, state } = signedInStore(sandbox);
    dispatch({ type: PLACE_ACTIONS.SET_CART_PRODUCTS_QUANTITY, payload: { p: 3 } });
    const product = { _id: 'p', ...stock } as PlaceProduct;
    dispatch(updateCartProductQuantity({ product, operation, cb: jest.fn() }));
    expect(state().places.cartProductsQuantity).toEqual({ p: expected });
    const isRefused = expected === 3;
    expect(state().places.carrinhoOperationLoading).toBe(!isRefused);
    expect(state().notification.generalErrorMsg).toBe(
      isRefused ? 'Você atingiu o limite de estoque desse produto' : '',
    );
  });
});

describe('the open cart', () => {
  test('comes with its quantities, of two lines of a product the later', async () => {
    const { places, carrinho } = await cartAt(DONA_NICE);
    expect(carrinho().place._id).toBe(DONA_NICE);
    expect(places().carrinhoLoading).toBe(false);
    const lines = carrinho().produtos;
    expect(places().cartProductsQuantity).toEqual(
      Object.fromEntries(lines.map(({ produtoId, quantidade }) => [produtoId, quantidade])),
    );
    expect(Object.keys(places().cartProductsQuantity).length).toBeLessThan(lines.length);
  });

  test.each([
    ['errors', { body: { errors: ['Indisponível'] } }],
    ['a failure', { status: 500 }],
  ])('stays after %s, unless it is of another place', async (_name, outcome) => {
    const { dispatch, places, carrinho } = await cartAt(DONA_NICE);
    const { carrinho: before, cartProductsQuantity } = places();

    sandbox.rules.add({ path: '/carrinhos/place/*/usuario/*', ...outcome });
    await dispatch(getCarrinho(DONA_NICE));
    expect(carrinho()).toBe(before);
    expect(places()).toMatchObject({ cartProductsQuantity, carrinhoLoading: false });

    sandbox.rules.add({ path: '/carrinhos/place/*/usuario/*', ...outcome });
    await dispatch(getCarrinho(SABOR_DA_BARRA));
    expect([places().carrinho, places().cartProductsQuantity, places().carrinhoLoading]).toEqual([{}, {}, false]);
  });

  test('is not replaced by a late answer for a place that the person has left', async () => {
    const { dispatch, places, carrinho } = await cartAt(DONA_NICE);
    const line = carrinho().produtos[0];
    sandbox.rules.add({ path: '/carrinhos/editar-pedido', delayMs: 150 });
    const edit = dispatch(editCarrinho(carrinho()._id as string, line?._id as string, [], 2, '', DONA_NICE, ANALYTICS));
    sandbox.rules.add({ path: `/carrinhos/place/${DONA_NICE}/usuario/*`, delayMs: 100 });
    const lateRead = dispatch(getCarrinho(DONA_NICE));
    dispatch(setPlace({ ...carrinho().place, _id: SABOR_DA_BARRA }));
    expect(carrinho().place._id).toBe(DONA_NICE);
    await dispatch(getCarrinho(SABOR_DA_BARRA));
    await Promise.all([edit, lateRead]);
    expect(carrinho().place._id).toBe(SABOR_DA_BARRA);
    expect(places()).toMatchObject({ carrinhoLoading: false, carrinhoOperationLoading: false });
  });

  test('is not replaced by what a card sends late for a place that the person has left', async () => {
    const { dispatch, places, carrinho } = await cartAt(DONA_NICE);
    const cartId = carrinho()._id;
    const product = plainProduct(DONA_NICE);
    dispatch(updateCartProductQuantity({ product, operation: 'increment', cb: jest.fn() }));
    dispatch(setPlace({ ...carrinho().place, _id: SABOR_DA_BARRA }));
    await dispatch(getCarrinho(SABOR_DA_BARRA));
    await dispatch(addProdutoCarrinho(cartId, product, [], 1, '', ANALYTICS));
    expect(carrinho().place._id).toBe(SABOR_DA_BARRA);
    expect(places().carrinhoOperationLoading).toBe(false);
  });

  test('is not left to the next person by an answer after the log-out', async () => {
    const { dispatch, places, carrinho } = await cartAt(DONA_NICE);
    sandbox.rules.add({ path: '/carrinhos/addProduto', delayMs: 50 });
    const add = dispatch(addProdutoCarrinho(carrinho()._id, plainProduct(DONA_NICE), [], 1, '', ANALYTICS));
    await dispatch(logOut());
    await add;
    expect(places().carrinho).toBeNull();
  });

  test('that arrives takes back no press that is still to be sent', async () => {
    const { dispatch, places } = await cartAt(DONA_NICE);
    const { cartProductsQuantity } = places();
    const product = { ...plainProduct(DONA_NICE), _id: 'pressed' };
    const press = () => dispatch(updateCartProductQuantity({ product, operation: 'increment', cb: jest.fn() }));
    press();
    await dispatch(getCarrinho(DONA_NICE));
    press();
    expect(places().cartProductsQuantity).toEqual({ ...cartProductsQuantity, pressed: 2 });

    const later = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000);
    await dispatch(getCarrinho(DONA_NICE));
    later.mockRestore();
    expect(places().cartProductsQuantity).toEqual(cartProductsQuantity);
  });

  test('read while it changes is read again', async () => {
    const { dispatch, carrinho } = await cartAt(SABOR_DA_BARRA);
    sandbox.rules.add({ path: '/carrinhos/place/*/usuario/*', body: carrinho(), delayMs: 100 });
    const read = dispatch(getCarrinho(SABOR_DA_BARRA));
    const product = plainProduct(SABOR_DA_BARRA);
    await dispatch(addProdutoCarrinho(carrinho()._id, product, [], 1, 'com gelo', ANALYTICS));
    await read;
    expect(carrinho().produtos.at(-1)?.observacao).toBe('com gelo');
  });

  test('brings its own payment choice: another cart never takes over the cash amount', async () => {
    const { dispatch, places, carrinho } = await cartAt(DONA_NICE);
    const kept = places().littleCartIdAssociatedWithFormOfPayment;
    kept.set(carrinho()._id as string, { chosenFormOfPayment: CASH, changeValue: 0 });
    dispatch(setFormOfPayment(CASH));
    dispatch(setChangeValue(50));

    await dispatch(getCarrinho(DONA_NICE));
    expect(places()).toMatchObject({ formOfPayment: CASH, changeValue: 50 });
    await dispatch(getCarrinho(SABOR_DA_BARRA));
    expect([places().formOfPayment, places().changeValue]).toEqual([{}, 0]);

    kept.set(carrinho()._id as string, { chosenFormOfPayment: CASH, changeValue: 100 });
    await dispatch(getCarrinho(DONA_NICE));
    expect(places()).toMatchObject({ formOfPayment: CASH, changeValue: 0 });
    await dispatch(getCarrinho(SABOR_DA_BARRA));
    expect(places()).toMatchObject({ formOfPayment: CASH, changeValue: 100 });
  });
});

describe('adding a product', () => {
  test('stores the cart that comes back', async () => {
    const { dispatch, places, carrinho } = await cartAt(SABOR_DA_BARRA);
    const product = plainProduct(SABOR_DA_BARRA);
    await dispatch(addProdutoCarrinho(carrinho()._id, product, [], 2, 'sem sal', ANALYTICS));
    expect(carrinho().produtos.at(-1)).toMatchObject({ produtoId: product._id, quantidade: 2, observacao: 'sem sal' });
    expect(places().cartProductsQuantity[product._id]).toBe(2);
    expect(places().carrinhoOperationLoading).toBe(false);
  });

  test('takes back no press that came while it was sent', async () => {
    const { dispatch, places, carrinho } = await cartAt(SABOR_DA_BARRA);
    const product = { ...plainProduct(SABOR_DA_BARRA), controlaEstoque: false };
    const before = places().cartProductsQuantity[product._id] ?? 0;
    const press = () => dispatch(updateCartProductQuantity({ product, operation: 'increment', cb: jest.fn() }));
    press();
    const add = dispatch(addProdutoCarrinho(carrinho()._id, product, [], before + 1, '', ANALYTICS));
    press();
    await add;
    expect(places().cartProductsQuantity[product._id]).toBe(before + 2);
  });

  test('never posts the cart of another place', async () => {
    const { dispatch, carrinho } = await cartAt(DONA_NICE);
    const product = plainProduct(PADARIA);
    await dispatch(addProdutoCarrinho(carrinho()._id, product, [], 1, '', ANALYTICS));
    expect(cartRequests('/carrinhos/addProduto').at(-1)?.body).toMatchObject({ carrinhoId: '' });
    expect(carrinho().place._id).toBe(PADARIA);
  });

  test('without an outcome, takes the promised quantity back', async () => {
    const { dispatch, places, carrinho } = await cartAt(DONA_NICE);
    const { cartProductsQuantity } = places();
    const product = { ...plainProduct(DONA_NICE), _id: 'unclear' };
    sandbox.rules.add({ path: '/carrinhos/addProduto', body: { r: false } });
    dispatch(updateCartProductQuantity({ product, operation: 'increment', cb: jest.fn() }));
    await dispatch(addProdutoCarrinho(carrinho()._id, product, [], 1, '', ANALYTICS));
    expect(places().cartProductsQuantity).toEqual(cartProductsQuantity);
    expect(places().carrinhoOperationLoading).toBe(false);
  });

  test('refused, shows every reason and takes the promised quantity back', async () => {
    const { dispatch, state, places, carrinho } = await cartAt(DONA_NICE);
    const { cartProductsQuantity } = places();
    const product = { ...plainProduct(DONA_NICE), _id: 'gone' };
    sandbox.rules.add({ path: '/carrinhos/addProduto', body: { r: false, errors: ['Acabou', 'Volte amanhã'] } });
    sandbox.rules.add({ path: '/carrinhos/place/*/usuario/*', status: 500 });
    dispatch(updateCartProductQuantity({ product, operation: 'increment', cb: jest.fn() }));
    await dispatch(addProdutoCarrinho(carrinho()._id, product, [], 1, '', ANALYTICS));
    expect(state().notification).toMatchObject({
      screen: 'GENERAL_ERROR_MODAL',
      generalErrorMsg: 'Acabou\nVolte amanhã',
    });
    expect(places().carrinhoLoading).toBe(true);
    await waitFor(() => expect(places().carrinhoLoading).toBe(false));
    expect(places().cartProductsQuantity).toEqual(cartProductsQuantity);
    expect(places().carrinhoOperationLoading).toBe(false);
  });

  test('failed, is reported once and told to the person', async () => {
    const { dispatch, state, places, carrinho } = await cartAt(DONA_NICE);
    const { cartProductsQuantity } = places();
    const product = { ...plainProduct(DONA_NICE), _id: 'lost' };
    sandbox.rules.add({ path: '/carrinhos/addProduto', status: 500, times: 2 });
    for (const _attempt of [1, 2]) {
      dispatch(updateCartProductQuantity({ product, operation: 'increment', cb: jest.fn() }));
      await dispatch(addProdutoCarrinho(carrinho()._id, product, [], 1, '', ANALYTICS));
    }
    expect(places().cartProductsQuantity).toEqual(cartProductsQuantity);
    expect(places().carrinhoOperationLoading).toBe(false);
    expect(state().system.debugErrorCodeIdentifier).toEqual([15]);
    expect(phone.records.alerts).toHaveLength(2);
    expect(phone.records.alerts?.[0]).toMatchObject({ title: 'Opa, isso não era para ter acontecido' });
  });
});

test('a failed edit is reported and told, and the cart is read again', async () => {
  const { dispatch, state, places, carrinho } = await cartAt(DONA_NICE);
  const line = carrinho().produtos[0];
  dispatch({
    type: PLACE_ACTIONS.UPDATE_CART_PRODUCT_QUANTITY,
    payload: { productId: line?.produtoId as string, quantity: 99 },
  });
  sandbox.rules.add({ path: '/carrinhos/editar-pedido', body: {} });
  await dispatch(editCarrinho(carrinho()._id as string, line?._id as string, [], 99, '', DONA_NICE, ANALYTICS));
  expect(Object.values(places().cartProductsQuantity)).not.toContain(99);
  expect(places()).toMatchObject({ carrinhoLoading: true, carrinhoOperationLoading: false });
  await waitFor(() => expect(places().carrinhoLoading).toBe(false));
  expect(state().system.debugErrorCodeIdentifier).toEqual([14]);
  expect(phone.records.alerts).toHaveLength(1);
});

test('a cart that loses its last line or is deleted forgets how it was to be paid', async () => {
  const { dispatch, places, carrinho } = await cartAt(PADARIA);
  const kept = places().littleCartIdAssociatedWithFormOfPayment;
  await dispatch(addProdutoCarrinho(carrinho()._id, plainProduct(PADARIA), [], 1, '', ANALYTICS));
  const cartId = carrinho()._id as string;
  const choice = { chosenFormOfPayment: CASH, changeValue: 20 };

  kept.set(cartId, choice);
  for (const { _id } of carrinho().produtos) await dispatch(alterProdutoQuantidade(cartId, _id, 0, PADARIA));
  expect(carrinho().quantidadeProdutos).toBe(0);
  expect([kept.size, places().formOfPayment]).toEqual([0, {}]);

  kept.set(cartId, choice);
  await dispatch(removerCarrinho(cartId, PADARIA));
  await waitFor(() => expect(places().carrinhoLoading).toBe(false));
  expect(carrinho()._id).toBeUndefined();
  expect([kept.size, places().formOfPayment, places().changeValue]).toEqual([0, {}, 0]);
});

test('a change that the server has made shows, also when the cart cannot be read again', async () => {
  const { dispatch, places, carrinho } = await cartAt(PADARIA);
  const product = plainProduct(PADARIA);
  await dispatch(addProdutoCarrinho(carrinho()._id, product, [], 1, '', ANALYTICS));
  const cartId = carrinho()._id as string;
  sandbox.rules.add({ path: '/carrinhos/place/*/usuario/*', status: 500, times: 2 });

  await dispatch(alterProdutoQuantidade(cartId, carrinho().produtos[0]?._id as string, 3, PADARIA));
  await waitFor(() => expect(places().carrinhoLoading).toBe(false));
  expect(places().cartProductsQuantity).toEqual({ [product._id]: 3 });

  await dispatch(removerCarrinho(cartId, PADARIA));
  await waitFor(() => expect(places().carrinhoLoading).toBe(false));
  expect([places().carrinho, places().cartProductsQuantity]).toEqual([{}, {}]);
});
