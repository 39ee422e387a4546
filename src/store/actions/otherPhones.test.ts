import { onlineManager } from '@tanstack/react-query';
import { waitFor } from '@testing-library/react-native';
import type { ChosenPaymentMethod, Coupon, DeliveryAddress, Id } from '@/records';
import { queryClient } from '@/services/cache';
import { pause } from '@/services/inTime';
import { navigationRef } from '@/services/navigation';
import { localStorageItems } from '@/services/storage';
import { sharedMarketplace } from '@/testing/marketplace';
import { resetDatabase } from '../../../sandbox/server/database';
import { idOf } from '../../../sandbox/server/ids';
import { askAs } from '../../../sandbox/testing';
import { PLACE_ACTIONS } from '../actionTypes';
import type { SentOrder } from '../slices/carts';
import { DONA_NICE, openCartTester, SABOR_DA_BARRA } from '../testing/cartTester';
import { setUsuarioData } from './authActions';
import { followLostCart } from './cart/lostCart';
import { GET_LATEST_SHOPPING_CARTS, keepPaymentOfCart } from './cartActions';
import { associateCoupon } from './couponActions';
import { setDestinoEntrega } from './locationActions';
import { errorCarrinhoFinalizandoModal, openCarrinhoFinalizandoModal } from './noticeActions';
import { catchUpWithOtherPhones } from './otherPhones';

const sandbox = sharedMarketplace();
beforeEach(() => {
  resetDatabase(sandbox.db);
  navigationRef.current = null;
});

const onOtherPhone = (method: string, path: string, content?: unknown) => askAs(sandbox, '0001', method, path, content);

/** Ana's phone, with her cart at Cantina Dona Nice open and her own address chosen. */
async function openPhone() {
  const phone = openCartTester(sandbox);
  // A copy: the server's own record changes with what the other phone does.
  phone.dispatch(setUsuarioData({ ...phone.usuario }));
  await phone.open(DONA_NICE);
  const address = sandbox.db.addresses.get(idOf('a2', 1)) as DeliveryAddress;
  await phone.dispatch(setDestinoEntrega(address));
  const cartId = phone.at(DONA_NICE).cart?._id as Id;
  return { ...phone, address, cartId, lookAgain: () => phone.dispatch(catchUpWithOtherPhones()) };
}

test('the cart, the balance and the account are as the other phone has left them', async () => {
  const { at, cartId, lookAgain, state, usuario } = await openPhone();
  const [line] = at(DONA_NICE).cart?.produtos ?? [];
  const removal = { carrinhoId: cartId, produtoCarrinhoId: line?._id, quantidade: 0 };
  await onOtherPhone('POST', '/carrinhos/alterQuantidade', removal);
  Object.assign(usuario, { nome: 'Ana Lima', celular: '5571988887777', isNuPayAuthorized: true });

  lookAgain();
  await waitFor(() =>
    expect(at(DONA_NICE).cart?.produtos).not.toContainEqual(expect.objectContaining({ _id: line?._id })),
  );
  await waitFor(() => expect(state().auth.usuarioCellphone).toBe('5571988887777'));
  expect(state().auth.usuario).toMatchObject({ nome: 'Ana Lima', isNuPayAuthorized: true });
  await waitFor(() => expect(state().cashback.availableBalance).toMatchObject({ currencyNoSymbol: '30,00' }));
});

test('carts keep no authorisation that was taken back', async () => {
  const { cartId, dispatch, lookAgain, state, usuario } = await openPhone();
  dispatch(setUsuarioData({ ...usuario, isNuPayAuthorized: true }));
  const payment: ChosenPaymentMethod = { nome: 'NuPay', sigla: 'NUPAY', fundingSource: 'CREDIT' };
  dispatch(keepPaymentOfCart(cartId, { chosenFormOfPayment: payment }));
  lookAgain();
  await waitFor(() => expect(state().places.littleCartIdAssociatedWithFormOfPayment.has(cartId)).toBe(false));
});

describe('the current address', () => {
  test('is corrected, and goes once it was deleted', async () => {
    const { address, lookAgain, state, usuario } = await openPhone();
    await onOtherPhone('POST', '/usuarios/endereco-entrega-v3', { ...address, numero: '999' });
    lookAgain();
    await waitFor(() => expect(state().location.destinoEntrega?.numero).toBe('999'));

    await onOtherPhone('DELETE', `/usuarios/enderecos-entrega/${address._id}`);
    lookAgain();
    await waitFor(() => expect(state().location.destinoEntrega).toBeNull());
    await waitFor(async () => expect(await localStorageItems.destinoEntrega.get(usuario._id)).toBeNull());
  });

  test('stays when the list does not come, and when another was chosen meanwhile', async () => {
    const { address, dispatch, lookAgain, state } = await openPhone();
    await onOtherPhone('DELETE', `/usuarios/enderecos-entrega/${address._id}`);
    const list = '/usuarios/enderecosEntrega/*';
    sandbox.rules.add({ path: list, status: 500, body: {} });
    lookAgain();
    await waitFor(() => expect(sandbox.log.list({ path: list })).toHaveLength(1));
    expect(state().location.destinoEntrega).toMatchObject({ _id: address._id });

    sandbox.rules.add({ path: list, held: true });
    await lookAgain();
    const next = { ...address, _id: 'saved just now' };
    await dispatch(setDestinoEntrega(next));
    await waitFor(() => expect(sandbox.log.list({ path: list })).toHaveLength(2));
    sandbox.rules.release();
    await pause(50);
    expect(state().location.destinoEntrega).toMatchObject({ _id: 'saved just now' });
  });
});

test('the list of open carts is read again when a cart says otherwise', async () => {
  const { at, open } = await openPhone();
  const { place, quantidadeProdutos = 0 } = at(DONA_NICE).cart ?? {};
  const openCarts = [GET_LATEST_SHOPPING_CARTS, idOf('a2', 1)];
  const isOutdated = () => queryClient.getQueryState(openCarts)?.isInvalidated;
  queryClient.setQueryData(openCarts, { shoppingCarts: [{ place, quantidadeProdutos }] });
  await open(DONA_NICE);
  expect(isOutdated()).toBe(false);
  queryClient.setQueryData(openCarts, { shoppingCarts: [{ place, quantidadeProdutos: quantidadeProdutos + 1 }] });
  await open(DONA_NICE);
  expect(isOutdated()).toBe(true);
});

test('whoever comes back without a network sees what has changed once there is one', async () => {
  const { address, lookAgain, state } = await openPhone();
  await onOtherPhone('POST', '/usuarios/endereco-entrega-v3', { ...address, numero: '999' });
  onlineManager.setOnline(false);
  sandbox.log.clear();
  lookAgain();
  await pause(50);
  expect(sandbox.log.list()).toEqual([]);
  onlineManager.setOnline(true);
  await waitFor(() => expect(state().location.destinoEntrega?.numero).toBe('999'));
});

/** Another screen is on show. */
function openCartBelow(placeId: Id) {
  const cart = { name: 'carrinhoLista', params: { place: { _id: placeId } } };
  const getRootState = () => ({ routes: [cart, { name: 'couponModal' }] });
  navigationRef.current = { getRootState } as unknown as typeof navigationRef.current;
}

test('a place that is open above the cart at another one follows the other phone, and that cart does not', async () => {
  const { at, cartId, lookAgain } = await openPhone();
  openCartBelow(SABOR_DA_BARRA);
  sandbox.db.carts.delete(cartId);
  lookAgain();
  await waitFor(() => expect(at(DONA_NICE).cart?.quantidadeProdutos).toBe(0));
  expect(sandbox.log.list({ path: '/cashback/get-cashback-saldo' })).toEqual([]);
});

test('a cart that is open stays as it was read, unless it is empty or has become an order', async () => {
  const { address, at, cartId, dispatch, lookAgain, state } = await openPhone();
  openCartBelow(DONA_NICE);
  const coupon = { _id: 'used', cartId } as Coupon;
  dispatch(associateCoupon(coupon, cartId));
  const { cart } = at(DONA_NICE);
  const lost = { cart, place: cart?.place } as SentOrder;
  const reads = () => sandbox.log.list({ path: '/carrinhos/place/*/usuario/*' }).length;
  dispatch({ type: PLACE_ACTIONS.CART_TRACED, payload: { cartId, lost } });
  const readsBefore = reads();
  lookAgain();
  await waitFor(() => expect(reads()).toBe(readsBefore + 1));
  await pause(50);
  expect(at(DONA_NICE).cart).toBe(cart);

  dispatch({ type: PLACE_ACTIONS.CART_TRACED, payload: { cartId, lost: undefined } });
  sandbox.db.carts.delete(cartId);
  await onOtherPhone('POST', '/usuarios/endereco-entrega-v3', { ...address, numero: '999' });
  lookAgain();
  await waitFor(() => expect(state().location.destinoEntrega?.numero).toBe('999'));
  expect(at(DONA_NICE).cart).toBe(cart);
  expect(state().coupon.couponsAssociatedWithCart).toEqual([coupon]);
  expect(state().cashback.availableBalance).toBeUndefined();

  dispatch({ type: PLACE_ACTIONS.CART_TRACED, payload: { cartId, lost } });
  lookAgain();
  await waitFor(() => expect(at(DONA_NICE).cart?._id).not.toBe(cartId));

  expect(at(DONA_NICE).cart?.quantidadeProdutos).toBe(0);
  sandbox.rules.add({ path: '/carrinhos/place/*/usuario/*', status: 500, times: 2 });
  await dispatch(followLostCart(DONA_NICE));
  expect(at(DONA_NICE).status).toBe('failed');

  dispatch({ type: PLACE_ACTIONS.CART_TRACED, payload: { cartId, lost: undefined } });
  resetDatabase(sandbox.db, ['carts']);
  lookAgain();
  await waitFor(() => expect(at(DONA_NICE).cart?._id).toBe(cartId));
});

test('nothing changes under an order that is on its way, but what has failed is looked for', async () => {
  const { dispatch, lookAgain } = await openPhone();
  dispatch(openCarrinhoFinalizandoModal());
  sandbox.log.clear();
  await lookAgain();
  await pause(50);
  const reads = () => sandbox.log.list({ path: '/carrinhos/place/*/usuario/*' });
  expect(reads()).toEqual([]);
  dispatch(errorCarrinhoFinalizandoModal());
  lookAgain();
  await waitFor(() => expect(reads()).toHaveLength(1));
});
