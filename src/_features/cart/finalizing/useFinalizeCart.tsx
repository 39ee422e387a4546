/**
 * The way from a cart to its order, stage by stage:
 *
 * 1. `../useCartOrder.ts` makes up the order that the cart would become now, and `../totals.ts` its bill.
 * 2. `steps.ts` says what the person is asked next, until they confirm what they see.
 * 3. `orderCart.ts` makes sure that the place is open and that nothing is missing of the card and of the person. Last,
 *    `confirmedCart.ts` holds the server's cart against the confirmed one: nobody pays a sum that they have not seen.
 * 4. `sendOrder.ts` sends what `payload.ts` writes down, once.
 * 5. Without a clear answer, `fate.ts` finds out what has become of the cart. `lostOrder.ts` looks for an order that the
 *    person had to leave in doubt.
 * 6. `afterOrder.ts` leads to the order, and tells everything that depends on orders. `outcomes.ts` has the other endings:
 *    an order that was found, one that stays in doubt, and the way back to the cart.
 */
import { usePreventRemove } from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { DadosBasicosScreen } from '@/_features/basicData/DadosBasicosScreen';
import { NoScheduledDeliverySlotsWarningModal } from '@/_features/delivery/NoScheduledDeliverySlotsWarningModal';
import { ModalTroco } from '@/_features/payment/change/ModalTroco';
import { CartCvvConfirmationModal } from '@/_features/payment/cvv/CartCvvConfirmationModal';
import type { Cart, Id, Reais, WhenProductIsLacking } from '@/records';
import { useSending } from '@/services/hooks';
import { getRouteOnShow, openCart, openOrdersList, useRouteParams } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { keepPaymentOfCart } from '@/store/actions/cartActions';
import { closeCarrinhoFinalizandoModal, showGeneralErrorModal } from '@/store/actions/noticeActions';
import { selectPlaceCart, selectTraceOfLostOrder } from '@/store/selectors';
import { isStillThere } from '@/store/slices/placeCart';
import { registerBeginCheckout } from '../analytics';
import type { CartActions, CartOrder } from '../order';
import { registerSoldOutOrder, registerStepCompleted, registerStepViewed } from './analytics';
import { CartConfirmOrderModal } from './CartConfirmOrderModal';
import { CartWhatIfProductIsLackingModal } from './CartWhatIfProductIsLackingModal';
import { CartDiffNotice, FinalizingViews } from './lazyViews';
import { lookAgain } from './lostOrder';
import { finalizeLittlecart, type Stop } from './orderCart';
import { DoubtDialog, OtherPaymentDialog } from './outcomeDialogs';
import type { Outcome } from './outcomes';
import { afterChange, type NextStep, nextStep } from './steps';
import { useFingerprint } from './useFingerprint';

type Finalizing = {
  /** "finalizar o pedido" was pressed. */
  finalize(): void;
  /** From the confirmation to the outcome: a cart that is there can be neither changed nor left. */
  isFinalizing: boolean;
  /** Something of the order is still being prepared, or an earlier one is looked for; the button waits for it. */
  isPreparing: boolean;
  /** The questions and dialogs of the way to the order. They stand above the screen, also when its cart is gone. */
  views: ReactNode;
};

/** The dialog on show. */
type Question =
  | Exclude<NextStep, 'slot' | 'payment' | 'address' | 'addressCheck'>
  | 'cvv'
  | 'basicData'
  | 'basicDataWithEmail'
  | 'email'
  | 'otherPayment'
  | 'unknown'
  /** No dialog: the list of the person's orders opens, as soon as they can leave the cart. */
  | 'listed';

function questionAfter(ending: Stop | Outcome): Question | undefined {
  if (ending.is === 'basicData') return ending.isEmailNeeded ? 'basicDataWithEmail' : 'basicData';
  if (ending.is === 'failed') return ending.isCard ? 'otherPayment' : undefined;
  const { is } = ending;
  return is === 'cvv' || is === 'email' || is === 'unknown' || is === 'listed' ? is : undefined;
}

/** The way from the cart at a place to an order. */
export function useFinalizeCart(placeId: Id, order: CartOrder | undefined, actions: CartActions): Finalizing {
  const dispatch = useAppDispatch();
  const params = useRouteParams(Routes.carrinhoLista);
  const [question, setQuestion] = useState(params.question as Question | undefined);
  const isOnItsWay = useAppSelector(({ notification }) => notification.finalizingScreen !== '');
  const { isSending: isRunning, send: runAlone } = useSending();
  /** Nothing is sent: an earlier order is looked for. */
  const [isLooking, setIsLooking] = useState(false);
  const lastConfirmed = useRef<CartOrder>(undefined);
  const trace = useAppSelector(selectTraceOfLostOrder(placeId));
  const [selectedOption, setSelectedOption] = useState<WhenProductIsLacking>('SUGGEST');
  /**
   * The cart whose "finalizar" was pressed before the server had said whether the place delivers there. The press goes
   * on after that answer, unless the cart has changed.
   */
  const [pressedCart, setPressedCart] = useState<Cart>();
  const { fingerprint, isPreparing } = useFingerprint(order?.payment.pagamentoOnline === true);
  const close = () => setQuestion(undefined);
  // Closed while the view of the order covers it: otherwise it would show for a moment when that view closes.
  if (isOnItsWay && question === 'confirm') close();

  useEffect(() => {
    FinalizingViews.preload();
    CartDiffNotice.preload();
  }, []);

  const cartId = order?.cart._id;
  // Nobody leaves the cart while its order is being sent. While the app only looks for an earlier order, the person may leave,
  // or change the cart that is there: they are led to that order from anywhere.
  const isCartFree = isLooking && cartId !== undefined;
  usePreventRemove(isRunning && order !== undefined && !isCartFree, () => {});

  const [lastCartId, setLastCartId] = useState(cartId);
  if (cartId && cartId !== lastCartId) {
    setLastCartId(cartId);
    setSelectedOption('SUGGEST');
    // A question about the cart before closes. Those about a lost order stay.
    setQuestion((now) => (now === 'unknown' || now === 'listed' ? now : undefined));
  }

  const ask = (step: NextStep) => {
    if (!order) return;
    if (step === 'slot') actions.chooseSlot();
    else if (step === 'payment') actions.choosePayment();
    else if (step === 'address') dispatch(showGeneralErrorModal('Por favor, selecione um\n endereço de entrega.'));
    else if (step === 'addressCheck') {
      setPressedCart(order.cart);
      actions.checkAddress();
    } else setQuestion(step);
    if (step === 'soldOut') {
      actions.chooseSlot();
      dispatch(registerSoldOutOrder(order));
    }
    if (step === 'change') registerStepViewed('Select Change', order);
  };

  const isAddressTold = pressedCart !== undefined && !order?.isCheckingAddress;
  const goOnWithAddress = useEffectEvent(() => {
    setPressedCart(undefined);
    if (order?.isAddressConfirmed && order.cart === pressedCart) ask(nextStep(order));
  });
  useEffect(() => {
    if (isAddressTold) goOnWithAddress();
  }, [isAddressTold]);

  /** Resolves to the question that the task has left. */
  const run = (task: () => Promise<Stop | Outcome>, isLook = false): Promise<Question | undefined> =>
    runAlone(async () => {
      setIsLooking(isLook);
      const asked = questionAfter(await task());
      setQuestion(asked);
      return asked;
    });
  const send = async (confirmed: CartOrder, isCoverNeeded: boolean) => {
    if (!order) return;
    // What was chosen may be gone by the time that the person confirms: the hour, or a card deleted on another phone.
    // An address that is being checked again counts as confirmed, and the last look at the cart tells a new sum.
    const { bill, changeValue } = confirmed;
    const due = nextStep({ ...order, bill, changeValue, isAddressConfirmed: true });
    if (due !== afterChange(order.place)) {
      close();
      ask(due);
      return;
    }
    const choices = { whenProductIsLacking: selectedOption, fingerprint, isCoverNeeded };
    const asked = await run(() => dispatch(finalizeLittlecart(confirmed, choices)));
    // A tapped push may have led away meanwhile, and closed this screen: the cart opens again with the question.
    const isAway = getRouteOnShow()?.name !== Routes.carrinhoLista;
    if (asked && isAway) openCart(params.place, { ...params, question: asked });
  };
  const confirmOrder = (seen: CartOrder) => {
    lastConfirmed.current = seen;
    send(seen, false);
  };
  /**
   * Goes on after a question in between. The order stays as the person has confirmed it, so that a new price is still
   * told. Only the card is taken as it is now: by the answer it may know this device.
   */
  const goOn = () => {
    close();
    if (!order) return;
    if (lastConfirmed.current) send({ ...lastConfirmed.current, payment: order.payment }, true);
    else ask(nextStep(order));
  };
  const verify = () => run(() => dispatch(lookAgain(trace ?? {})), true);

  // The server may have made an order of the cart after all, also while the person was elsewhere: this leads them there.
  const isLostCartGone = useAppSelector((state) => {
    const { cart, status } = selectPlaceCart(placeId)(state);
    if (!trace?.lost) return false;
    return status === 'failed' || (status === 'ready' && !isStillThere(trace.lost.cart._id, cart));
  });
  const findLostOrder = useEffectEvent(verify);
  useEffect(() => {
    if (isLostCartGone) findLostOrder();
  }, [isLostCartGone]);

  useEffect(() => {
    if (question !== 'listed' || isRunning) return;
    close();
    openOrdersList();
  }, [question, isRunning]);

  const handleModalChangeResponse = (amount: Reais) => {
    if (!order) return;
    registerStepCompleted('Select Change', order, String(amount));
    dispatch(keepPaymentOfCart(order.cart._id, { changeValue: amount }));
    ask(afterChange(order.place));
  };

  const views = (
    <>
      {order && (
        <>
          <ModalTroco
            visible={question === 'change'}
            precoPedido={order.bill.total ?? 0}
            onClose={close}
            onResponse={handleModalChangeResponse}
          />
          <CartWhatIfProductIsLackingModal
            visible={question === 'lacking'}
            selectedOption={selectedOption}
            handleOptionPress={setSelectedOption}
            handleClose={close}
            handleConfirm={() => ask('confirm')}
          />
          <CartConfirmOrderModal
            visible={question === 'confirm'}
            order={order}
            isFinalizingCart={isRunning}
            onClose={close}
            onConfirmOrderPress={(seen) => {
              registerStepCompleted('Confirm Order', seen, 'Confirmar E Fazer Pedido');
              confirmOrder(seen);
            }}
            onChangeOrderPress={() => {
              registerStepCompleted('Confirm Order', order, 'Alterar Dados');
              close();
            }}
          />
          <CartCvvConfirmationModal
            visible={question === 'cvv'}
            paymentMethod={order.payment}
            onCancel={close}
            onSuccess={goOn}
            updatePaymentMethod={(paymentMethod) => actions.selectPayment({ paymentMethod, changeValue: 0 })}
            handleOpenChoosePaymentMethod={() => {
              actions.forgetPayment();
              dispatch(registerBeginCheckout(order));
              actions.choosePayment();
            }}
          />
        </>
      )}
      <NoScheduledDeliverySlotsWarningModal visible={question === 'soldOut'} onClose={close} />
      <DadosBasicosScreen
        visible={question === 'basicData' || question === 'basicDataWithEmail' || question === 'email'}
        emailIsRequired={question === 'email'}
        emailIsRequireWithThreeFields={question === 'basicDataWithEmail'}
        onSuccess={goOn}
        onCancel={close}
      />
      <OtherPaymentDialog
        visible={question === 'otherPayment'}
        onClose={close}
        onChoosePayment={() => {
          dispatch(closeCarrinhoFinalizandoModal());
          actions.choosePayment();
          close();
        }}
      />
      <DoubtDialog visible={question === 'unknown'} isVerifying={isRunning} onClose={close} onVerify={verify} />
    </>
  );

  const handleFinalizeOrderPress = () => {
    if (trace?.isInDoubt) setQuestion('unknown');
    else if (order) ask(nextStep(order));
  };

  return {
    finalize: handleFinalizeOrderPress,
    isFinalizing: isOnItsWay || (isRunning && !isCartFree),
    isPreparing: isPreparing || isRunning,
    views,
  };
}
