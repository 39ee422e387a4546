import type { Cart, FinalizeResult, PlaceRecord } from '@/records';
import { openOrderAboveList, openOrdersList } from '@/services/navigation';
import { type AppThunk, setupStore } from '@/store';
import { AUTH_ACTIONS, LOCATION_ACTIONS, NOTIFICATION_ACTIONS, PLACE_ACTIONS } from '../actionTypes';
import { selectPlaceCart } from '../selectors';
import { changesOf } from '../testing/changesOf';
import { BARRA } from '../testing/signedInStore';
import { keepPaymentOfCart } from './cartActions';
import {
  apiConnectionError,
  branchLinkFoiAbertaTelaInicial,
  closeApiConnectionError,
  closeCarrinhoFinalizandoModal,
  closeGeneralErrorModal,
  closeGeneralSuccessModal,
  closeModalDoYouWantToVisitDeepLink,
  diffCarrinhoFinalizandoModal,
  erroCartaoModal,
  errorCarrinhoFinalizandoModal,
  openCarrinhoFinalizandoDigitalWalletModal,
  openCarrinhoFinalizandoModal,
  openModalDoYouWantToVisitDeepLink,
  passandoCartaoModal,
  setOrderWithSuggestions,
  showGeneralErrorModal,
  showGeneralSuccessModal,
  sucessoCarrinhoFinalizandoModal,
  sucessoCarrinhoWithDigitalPayment,
} from './noticeActions';

jest.mock('@/services/navigation', () => ({
  ...jest.requireActual('@/services/navigation'),
  openOrdersList: jest.fn(),
  openOrderAboveList: jest.fn(),
}));

const PEDIDO = { codigo: 'AB12CD' } as FinalizeResult;

function open() {
  const store = setupStore();
  return { dispatch: store.dispatch, state: store.getState, notice: () => store.getState().notification };
}

describe('a general error', () => {
  test('replaces the one before, and one close empties both texts', () => {
    const { dispatch, notice } = open();
    dispatch(showGeneralErrorModal('Primeiro', 'Título'));
    dispatch(showGeneralErrorModal('Segundo'));
    expect(notice()).toMatchObject({
      screen: 'GENERAL_ERROR_MODAL',
      generalErrorMsg: 'Segundo',
      generalErrorTitle: '',
    });
    dispatch(closeGeneralErrorModal());
    expect(notice()).toMatchObject({ screen: '', generalErrorMsg: '', generalErrorTitle: '' });
  });

  test('is never empty', () => {
    const { dispatch, notice } = open();
    dispatch(showGeneralErrorModal(''));
    expect(notice().generalErrorMsg).toBe('Por favor, tente novamente mais tarde');
  });
});

test('what covers the question about a link gives way to it again, until that is answered', () => {
  const { dispatch, notice } = open();
  dispatch(openModalDoYouWantToVisitDeepLink({ kind: 'COUPON' }));
  dispatch(showGeneralSuccessModal('Cupom adicionado com sucesso!'));
  dispatch(closeGeneralSuccessModal());
  expect(notice().screen).toBe('MODAL_DO_YOU_WANT_TO_VISIT_DEEP_LINK');
  dispatch(setOrderWithSuggestions({ orderCode: 'AB12CD', isModalVisible: true }));
  dispatch(setOrderWithSuggestions({ isModalVisible: false }));
  expect(notice().screen).toBe('MODAL_DO_YOU_WANT_TO_VISIT_DEEP_LINK');
  dispatch(closeModalDoYouWantToVisitDeepLink());
  dispatch(showGeneralErrorModal('Outro'));
  dispatch(closeGeneralErrorModal());
  expect(notice().screen).toBe('');
});

test('the connection notice keeps the latest way to retry', () => {
  const { dispatch, notice } = open();
  const retry = { btnTitle: 'Tentar novamente', fn: jest.fn() };
  dispatch(apiConnectionError());
  dispatch(apiConnectionError(retry));
  expect(notice()).toMatchObject({ apiConnectionError: true, apiConnectionErrorOptions: retry });
  dispatch(closeApiConnectionError());
  expect(notice()).toMatchObject({ apiConnectionError: false, apiConnectionErrorOptions: null });
});

test('proposals closed without a code leave none', () => {
  const { dispatch, notice } = open();
  dispatch(setOrderWithSuggestions({ orderCode: 'AB12CD', isModalVisible: true }));
  expect(notice().screen).toBe('ORDER_HAS_SUGGESTIONS');
  dispatch(setOrderWithSuggestions({ isModalVisible: false }));
  expect(notice()).toMatchObject({ screen: '', orderWithSuggestions: { orderCode: '', isModalVisible: false } });
});

test('a link covers the home only when there is an address to open its place for', () => {
  const { dispatch, notice } = open();
  dispatch(branchLinkFoiAbertaTelaInicial());
  expect(notice().screen).toBe('');
  dispatch({ type: LOCATION_ACTIONS.SET_DESTINO_ENTREGA, payload: {} });
  dispatch(branchLinkFoiAbertaTelaInicial());
  expect(notice().screen).toBe('');
  dispatch({ type: LOCATION_ACTIONS.SET_DESTINO_ENTREGA, payload: BARRA });
  dispatch(branchLinkFoiAbertaTelaInicial());
  expect(notice().screen).toBe('BRANCH_LINK_FOI_ABERTO_TELA_INICIAL');
});

describe('sending an order', () => {
  const WALLET = 'FINALIZACAO_CARRINHO_WITH_DIGITAL_WALLET_PAYMENT';
  const walletThenDone: AppThunk = (dispatch) => {
    dispatch(openCarrinhoFinalizandoDigitalWalletModal({ sigla: 'PIX' }));
    dispatch(sucessoCarrinhoWithDigitalPayment(PEDIDO));
  };

  test.each<[string, { type: string } | AppThunk, unknown[]]>([
    ['under way', openCarrinhoFinalizandoModal(), ['FINALIZACAO_CARRINHO', true, null]],
    ['charging a card', passandoCartaoModal(), ['PASSANDO_CARTAO', false, false]],
    ['waiting for a wallet', walletThenDone, [WALLET, true, PEDIDO]],
    ['failed', errorCarrinhoFinalizandoModal('Sem troco'), ['FINALIZACAO_CARRINHO', false, false]],
    ['failed without a text', errorCarrinhoFinalizandoModal(), ['FINALIZACAO_CARRINHO', false, false]],
    ['with a card that failed', erroCartaoModal('Recusado'), ['', false, false]],
  ])('%s', (_name, action, expected) => {
    const { dispatch, notice } = open();
    dispatch(action as AppThunk);
    const { finalizingScreen, carrinhoFinalizandoLoading, carrinhoFinalizandoResult } = notice();
    expect([finalizingScreen, carrinhoFinalizandoLoading, carrinhoFinalizandoResult]).toEqual(expected);
  });

  test('goes on under every notice and link, and ends without closing them', () => {
    const { dispatch, notice } = open();
    dispatch(openCarrinhoFinalizandoModal());
    const { finalizingScreen, carrinhoFinalizandoLoading, carrinhoFinalizandoResult } = notice();
    const sending = { finalizingScreen, carrinhoFinalizandoLoading, carrinhoFinalizandoResult };
    const others = { ...NOTIFICATION_ACTIONS } as Partial<Record<string, string>>;
    for (const type of Object.keys(others)) if (/^(CARRINHO|PASSANDO|ERRO_CARTAO)/.test(type)) delete others[type];
    for (const type of Object.values(others)) {
      dispatch({ type, payload: {} } as never);
      expect([type, notice()]).toEqual([type, expect.objectContaining(sending)]);
    }
    dispatch(showGeneralErrorModal('Cupom vencido'));
    dispatch(closeCarrinhoFinalizandoModal());
    expect(notice()).toMatchObject({ screen: 'GENERAL_ERROR_MODAL', finalizingScreen: '' });
  });

  test('with success shows the order above its list, and then closes', () => {
    jest.useFakeTimers();
    const { dispatch, notice } = open();
    dispatch(sucessoCarrinhoFinalizandoModal(PEDIDO, true));
    expect(notice()).toMatchObject({
      finalizingScreen: 'FINALIZACAO_CARRINHO',
      carrinhoFinalizandoResult: true,
      showPixModal: PEDIDO.codigo,
    });
    jest.advanceTimersByTime(999);
    expect(openOrdersList).not.toHaveBeenCalled();
    jest.advanceTimersByTime(1);
    expect(openOrdersList).toHaveBeenCalled();
    expect(notice()).toMatchObject({ finalizingScreen: '', carrinhoFinalizandoResult: null });
    jest.advanceTimersByTime(1);
    expect(openOrderAboveList).toHaveBeenCalledWith({ pedido: PEDIDO, pedidoScreenMustReRender: true });
    jest.useRealTimers();
  });

  test('with differences puts the new cart in place of the open one', () => {
    const { dispatch, state } = open();
    dispatch({ type: AUTH_ACTIONS.SET_USUARIO, payload: { _id: 'u' } });
    const place = { _id: 'a' } as PlaceRecord;
    dispatch({ type: PLACE_ACTIONS.SET_PLACE, payload: place });
    dispatch({ type: PLACE_ACTIONS.CARRINHO_FETCHED, payload: { _id: 'c', place } });
    dispatch(keepPaymentOfCart('c', { changeValue: 50 }));
    const before = state();
    const cart = { _id: 'c', place, produtos: [{ produtoId: 'p', quantidade: 1 }] } as Cart;
    dispatch(diffCarrinhoFinalizandoModal({ cart }));
    expect(changesOf(before, state())).toMatchObject({
      notification: { screen: 'CARRINHO_DIFF', cartDiff: { cart } },
      places: { carts: { a: { cart, quantities: { p: 1 } } } },
    });
    expect(state().places.littleCartIdAssociatedWithFormOfPayment.get('c')?.changeValue).toBe(50);
    dispatch(closeCarrinhoFinalizandoModal());
    expect(state().notification.screen).toBe('');
    dispatch(diffCarrinhoFinalizandoModal({}));
    expect(selectPlaceCart('a')(state())).toMatchObject({ cart, status: 'loading' });
  });
});
