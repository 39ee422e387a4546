import type { ChosenPaymentMethod, Id, Reais } from '@/records';
import type { AppThunk } from '@/store';
import { PLACE_ACTIONS } from '../../actionTypes';
import type { KeptPaymentChoices } from '../../slices/carts';

/** Kept with the open cart, like the amount below. */
export const setFormOfPayment = (choice: ChosenPaymentMethod) => ({
  type: PLACE_ACTIONS.SET_FORM_OF_PAYMENT,
  payload: choice,
});

export const setLittleCartIdAssociatedWithFormOfPayment = (choices: KeptPaymentChoices) => ({
  type: PLACE_ACTIONS.SET_LITTLE_CART_ID_ASSOCIATED_WITH_FORM_OF_PAYMENT,
  payload: choices,
});

/** Without an amount for a way to pay that knows no change. */
export const setChangeValue = (amount?: Reais) => ({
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
    const choices = new Map(getState().places.littleCartIdAssociatedWithFormOfPayment);
    choices.delete(cartId);
    dispatch(setLittleCartIdAssociatedWithFormOfPayment(choices));
  };

/** A saved card is gone: the carts that it was chosen for have no way to pay any more. */
export const forgetCardOfCarts =
  (cardId: Id): AppThunk =>
  (dispatch, getState) => {
    const kept = [...getState().places.littleCartIdAssociatedWithFormOfPayment];
    const others = kept.filter(([, { chosenFormOfPayment }]) => chosenFormOfPayment.cartao?._id !== cardId);
    if (others.length < kept.length) dispatch(setLittleCartIdAssociatedWithFormOfPayment(new Map(others)));
  };
