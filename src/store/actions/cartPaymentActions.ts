/*
 * Builds the store updates for paying a cart: plain actions that each write one value, and two
 * thunks around the map of choices kept by cart id in `places`. One thunk drops a cart's entry;
 * the other turns an incoming cart's entry into the current choice, and compares that cart with
 * `carrinho`, which must therefore still be the previous one.
 */
import type { Cart, ChosenPaymentMethod, Id, Reais } from '@/records';
import type { AppThunk } from '@/store';
import { PLACE_ACTIONS } from '../actionTypes';
import type { KeptPaymentChoices } from '../slices/places';

export const setFormOfPayment = (choice: ChosenPaymentMethod) => ({
  type: PLACE_ACTIONS.SET_FORM_OF_PAYMENT,
  payload: choice,
});

export const setLittleCartIdAssociatedWithFormOfPayment = (choices: KeptPaymentChoices) => ({
  type: PLACE_ACTIONS.SET_LITTLE_CART_ID_ASSOCIATED_WITH_FORM_OF_PAYMENT,
  payload: choices,
});

export const setChangeValue = (amount: Reais) => ({
  type: PLACE_ACTIONS.SET_LITTLE_CART_CHANGE_VALUE,
  payload: amount,
});

export const setAddressesAssociatedWithCart = (addresses: Record<Id, Id>) => ({
  type: PLACE_ACTIONS.SET_ADDRESSES_ASSOCIATED_WITH_CART,
  payload: addresses,
});

export const removeTheLittleCartFormOfPayment =
  (cartId: Id): AppThunk =>
  (dispatch, getState) => {
    const choices = getState().places.littleCartIdAssociatedWithFormOfPayment;
    choices.delete(cartId);
    dispatch(setLittleCartIdAssociatedWithFormOfPayment(choices));
  };

/** To be called before a cart is stored: it comes with its own kept choice, and never with that of another cart. */
export const restorePaymentChoice =
  (cart: Partial<Cart>): AppThunk =>
  (dispatch, getState) => {
    const { carrinho, littleCartIdAssociatedWithFormOfPayment } = getState().places;
    const kept = cart._id ? littleCartIdAssociatedWithFormOfPayment.get(cart._id) : undefined;
    // Without an id or a kept entry the choice becomes empty, which clears the previous cart's.
    dispatch(setFormOfPayment(kept?.chosenFormOfPayment ?? {}));
    const isTheOpenCart = cart._id === carrinho?._id && cart.place?._id === carrinho?.place?._id;
    // Reading the open cart again leaves the current change amount alone; another id or place
    // brings the kept amount, or 0.
    if (!isTheOpenCart) dispatch(setChangeValue(kept?.changeValue ?? 0));
  };
