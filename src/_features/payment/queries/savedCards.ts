import { useEffect, useState } from 'react';
import type { ApiResponse, CreditCard, Id } from '@/records';
import { PERSONAL, queryClient, readAgain, useQuery } from '@/services/cache';
import { listOf } from '@/services/dataOf';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { mayStillBeDone } from '@/services/http/client';
import { sendOnce } from '@/services/http/lostReply';
import { Requests } from '@/services/requests';
import { type AppThunk, useAppDispatch } from '@/store';
import { followCardsOfCarts, forgetCardOfCarts } from '@/store/actions/cartActions';
import { eventFailureText, sendError } from '@/store/actions/errorActions';
import { useReportedQuery } from '@/store/useReportedQuery';

/** First in the key of every list of the person's saved cards. */
const GET_USER_CREDIT_CARDS_KEY = 'GET_USER_CREDIT_CARDS_KEY';

const lists = { queryKey: [GET_USER_CREDIT_CARDS_KEY] };

/** Called after a card was added, confirmed or renamed. */
export const refreshSavedCards = () => readAgain(lists);

const getUserCreditCards = (): Promise<CreditCard[]> =>
  apiClient
    .get<CreditCard[]>('/usuarios/cartoes')
    .then(({ data }) => listOf(data))
    .catch(handleResponseError({ methodPath: 'getUserCreditCards' }));

/**
 * The cards that can pay an order. Cards that were chosen for carts are brought up to date with them: another phone may
 * have deleted or renamed one.
 */
export function useGetUserCreditCards() {
  const dispatch = useAppDispatch();
  const cards = useQuery({
    queryKey: [GET_USER_CREDIT_CARDS_KEY],
    queryFn: getUserCreditCards,
    staleTime: 0,
    refetchOnMount: true,
    meta: PERSONAL,
  });
  useEffect(() => {
    if (cards.data) dispatch(followCardsOfCarts(cards.data));
  }, [cards.data]);
  return cards;
}

/** For the screen of the saved cards, which starts with the latest one and keeps nothing between two visits. */
export const useGetMyCreditCards = () =>
  useReportedQuery({
    queryKey: [GET_USER_CREDIT_CARDS_KEY, 'MyCreditCardsModal'],
    queryFn: async () => [...listOf(await Requests.getCartoes())].reverse(),
    gcTime: 0,
    meta: PERSONAL,
    step: 'MyCreditCardsModal.getCreditCards()',
    code: 71,
  });

const readCards = () => queryClient.fetchQuery({ queryKey: [GET_USER_CREDIT_CARDS_KEY], queryFn: getUserCreditCards });

/** Whether a card is no longer among the person's. While they can't be read, it counts as one of them. */
export const isCardGone = async (cardId: Id): Promise<boolean> => {
  const cards = await readCards().catch(() => undefined);
  return cards?.some(({ _id }) => _id === cardId) === false;
};

/** Called after an order that a card was to pay was refused: another phone may have deleted the card. */
export const forgetCardIfGone =
  (cardId: Id): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (await isCardGone(cardId)) dispatch(forgetCardOfCarts(cardId));
  };

/** Removes a saved card, also from the lists on show and from the carts that it was to pay. */
export const removeCard =
  (cardId: Id): AppThunk<Promise<ApiResponse>> =>
  async (dispatch) => {
    // Another phone may have deleted the card before.
    const answer = await sendOnce(
      () => Requests.deleteCartao(cardId),
      () => isCardGone(cardId),
      mayStillBeDone,
    );
    if (!answer.r) return answer;
    queryClient.setQueriesData<CreditCard[]>(lists, (cards) => cards?.filter(({ _id }) => _id !== cardId));
    dispatch(forgetCardOfCarts(cardId));
    return { r: true };
  };

export function useDeleteCreditCard() {
  const dispatch = useAppDispatch();
  const [loading, setLoading] = useState(false);
  const [error, setError] = useState(false);

  const deleteCreditCard = async (cardId: Id) => {
    setLoading(true);
    try {
      const { r, errors = [] } = await dispatch(removeCard(cardId));
      if (!r) throw new Error(errors.join(', '));
      refreshSavedCards();
    } catch (failure) {
      const event = 'delete-credit-card.useDeleteCreditCard().deleteCreditCard()';
      dispatch(sendError(eventFailureText(event, failure), 72));
      setError(true);
    }
    setLoading(false);
  };

  return { deleteCreditCard, loading, error, setError };
}

/** Tells whether the card has its new nickname. */
export const editCreditCard =
  (cardId: Id, nickname: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    try {
      const { r } = await sendOnce(
        () => Requests.editCreditCard(cardId, nickname),
        async () => (await readCards()).find(({ _id }) => _id === cardId)?.nickname === nickname,
      );
      // A refusal may say that another phone has deleted the card, which then leaves the lists.
      refreshSavedCards();
      return r;
    } catch (failure) {
      dispatch(sendError(eventFailureText('ModalEditCreditCard.handleSaveCreditCard()', failure), 71));
      return false;
    }
  };
