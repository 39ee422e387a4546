import type { ChosenPaymentMethod, CreditCard, Id } from '@/records';
import type { AppThunk } from '@/store';
import { PLACE_ACTIONS } from '../../actionTypes';
import type { KeptPaymentChoice, KeptPaymentChoices } from '../../slices/carts';

export const setLittleCartIdAssociatedWithFormOfPayment = (choices: KeptPaymentChoices) => ({
  type: PLACE_ACTIONS.SET_LITTLE_CART_ID_ASSOCIATED_WITH_FORM_OF_PAYMENT,
  payload: choices,
});

/** How the person wants to pay this cart, or what has changed about it. */
export const keepPaymentOfCart =
  (cartId: Id, changed: Partial<KeptPaymentChoice>): AppThunk =>
  (dispatch, getState) => {
    const choices = new Map(getState().places.littleCartIdAssociatedWithFormOfPayment);
    choices.set(cartId, { chosenFormOfPayment: {}, changeValue: 0, ...choices.get(cartId), ...changed });
    dispatch(setLittleCartIdAssociatedWithFormOfPayment(choices));
  };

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

const forgetPaymentOfCarts =
  (isGone: (payment: ChosenPaymentMethod) => boolean): AppThunk =>
  (dispatch, getState) => {
    const kept = [...getState().places.littleCartIdAssociatedWithFormOfPayment];
    const others = kept.filter(([, { chosenFormOfPayment }]) => !isGone(chosenFormOfPayment));
    if (others.length < kept.length) dispatch(setLittleCartIdAssociatedWithFormOfPayment(new Map(others)));
  };

/** A saved card is gone: the carts that it was chosen for have no way to pay any more. */
export const forgetCardOfCarts = (cardId: Id): AppThunk => forgetPaymentOfCarts(({ cartao }) => cartao?._id === cardId);

/** The saved cards as they are now: the carts that one was chosen for take it as it is, or lose it. */
export const followCardsOfCarts =
  (cards: CreditCard[]): AppThunk =>
  (dispatch, getState) => {
    for (const [cartId, { chosenFormOfPayment }] of getState().places.littleCartIdAssociatedWithFormOfPayment) {
      const { cartao } = chosenFormOfPayment;
      if (!cartao) continue;
      const now = cards.find(({ _id }) => _id === cartao._id);
      if (!now) dispatch(removeTheLittleCartFormOfPayment(cartId));
      else if (now !== cartao) {
        // The server notes a confirmed security code for the phone that was used last, which may be another one. A
        // person who has typed it on this phone isn't asked again.
        const devices = { ...now.devices, ...cartao.devices };
        const followed = { ...chosenFormOfPayment, cartao: { ...now, devices } };
        dispatch(keepPaymentOfCart(cartId, { chosenFormOfPayment: followed }));
      }
    }
  };

/** The bank account can't be charged any more: carts that were to be paid from it in one click have no way to pay. */
export const forgetOneClickPaymentOfCarts = (): AppThunk =>
  forgetPaymentOfCarts(({ fundingSource }) => fundingSource !== undefined);
