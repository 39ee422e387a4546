import type { CartChanges, FinalizeResult, PaymentMethod } from '@/records';
import type { AppThunk } from '@/store';
import { NOTIFICATION_ACTIONS, PLACE_ACTIONS, PRODUTO_ACTIONS } from '../../actionTypes';
import { getCarrinho, invalidateLatestShoppingCartsQuery } from '../cartActions';
import { sendError } from '../errorActions';
import { redirectToPedido } from '../navActions';
import { fetchCountPedidosCorrentes, reloadPedidos } from '../orderActions';

const CLOSE_AFTER_SUCCESS = 1000;

export const openCarrinhoFinalizandoModal = () => ({ type: NOTIFICATION_ACTIONS.CARRINHO_FINALIZANDO_OPEN_MODAL });

export const closeCarrinhoFinalizandoModal = () => ({ type: NOTIFICATION_ACTIONS.CARRINHO_FINALIZANDO_CLOSE_MODAL });

export const passandoCartaoModal = () => ({ type: NOTIFICATION_ACTIONS.PASSANDO_CARTAO });

export const openCarrinhoFinalizandoDigitalWalletModal =
  (paymentMethod: Partial<PaymentMethod>): AppThunk =>
  (dispatch) => {
    dispatch({ type: NOTIFICATION_ACTIONS.SET_DIGITAL_WALLET_PAYMENT_TYPE, payload: paymentMethod });
    dispatch({ type: NOTIFICATION_ACTIONS.CARRINHO_FINALIZANDO_OPEN_MODAL_DIGITAL_WALLET_PAYMENT });
  };

/**
 * The order stands; its wallet payment is still to be confirmed. The cart and its way to pay are gone by now:
 * `digitalWalletPaymentType` still names the wallet.
 */
export const sucessoCarrinhoWithDigitalPayment =
  (result: FinalizeResult): AppThunk =>
  (dispatch) => {
    dispatch({
      type: NOTIFICATION_ACTIONS.CARRINHO_FINALIZANDO_SUCESSO_WITH_DIGITAL_WALLET,
      payload: result,
    });
    dispatch(invalidateLatestShoppingCartsQuery());
  };

export const sucessoCarrinhoFinalizandoModal =
  (pedido: FinalizeResult, showPix = false): AppThunk =>
  (dispatch, getState) => {
    dispatch({ type: PRODUTO_ACTIONS.PRODUTOS_SAZONAIS_FETCHED, payload: [] });
    dispatch({ type: NOTIFICATION_ACTIONS.CARRINHO_FINALIZANDO_SUCESSO });
    dispatch(invalidateLatestShoppingCartsQuery());
    if (getState().system.pedidosScreenHasMounted) dispatch(reloadPedidos());
    dispatch(redirectToPedido(pedido, showPix));
    dispatch(fetchCountPedidosCorrentes());
    setTimeout(() => dispatch(closeCarrinhoFinalizandoModal()), CLOSE_AFTER_SUCCESS);
  };

const reportFailedFinalization =
  (error: string | undefined, code: number): AppThunk =>
  (dispatch, getState) => {
    const report = JSON.stringify({ error, usuario: getState().auth.usuario?._id });
    dispatch(sendError(`ERRO AO FINALIZAR CARRINHO:\n ${report}`, code));
  };

export const errorCarrinhoFinalizandoModal =
  (error?: string): AppThunk =>
  (dispatch) => {
    dispatch({ type: NOTIFICATION_ACTIONS.CARRINHO_FINALIZANDO_ERROR });
    dispatch(reportFailedFinalization(error, 17));
  };

/** `error` goes into the report alone: the cart's dialog about the card has a text of its own. */
export const erroCartaoModal =
  (error?: string): AppThunk =>
  (dispatch) => {
    dispatch({ type: NOTIFICATION_ACTIONS.ERRO_CARTAO });
    dispatch(reportFailedFinalization(error, 16));
  };

/** Shows what changed at the place; the cart as it is now takes the place of the open one. */
export const diffCarrinhoFinalizandoModal =
  (diff: CartChanges): AppThunk =>
  (dispatch, getState) => {
    dispatch({ type: NOTIFICATION_ACTIONS.CARRINHO_AVISO_DIFF, payload: diff });
    if (diff.cart) dispatch({ type: PLACE_ACTIONS.CARRINHO_FETCHED, payload: diff.cart });
    else dispatch(getCarrinho(getState().places.openCartPlaceId, true));
  };
