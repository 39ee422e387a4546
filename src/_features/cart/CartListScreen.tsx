import { useIsFocused } from '@react-navigation/native';
import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { BackNavigationBar, Button, GeneralError, Icon, Loader, Text } from '@/_components';
import { PaymentSelectionModal } from '@/_features/payment/PaymentSelectionModal';
import { colors, normalizeWidPx } from '@/config/theme';
import { useReloadOnReconnect } from '@/services/cache';
import { goBack, returnTo, useRouteParams } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { followLostCart } from '@/store/actions/cart/lostCart';
import { showCartOf } from '@/store/actions/cartActions';
import { selectIsCartChanging, selectPlaceCart, selectSignedInUsuario } from '@/store/selectors';
import { registerCartViewed, registerViewCart } from './analytics';
import { PixOnlyNotice } from './benefitButtons/CartBenefits';
import { CartContent } from './CartContent';
import { loadCart } from './finalizing/fate';
import { useFinalizeCart } from './finalizing/useFinalizeCart';
import { useCartOrder } from './useCartOrder';
import { useCartPayment } from './useCartPayment';

/** The person's cart at one place, up to the press that orders it. */
export function CartListScreen() {
  const params = useRouteParams(Routes.carrinhoLista);
  const placeId = params.place._id;
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isGuest = useAppSelector((state) => selectSignedInUsuario(state) === null);
  const { cart, status, waiting } = useAppSelector(selectPlaceCart(placeId));
  const isChanging = useAppSelector(selectIsCartChanging(placeId));
  // While a change is under way, the cart on show may differ from what would be ordered.
  const isSettled = status === 'ready' && waiting.length === 0;

  const cartOrder = useCartOrder(cart ?? undefined, isSettled && isFocused);
  const { order, choose, checkAddress, isWaitingForSlots, totalInCash, ...parts } = cartOrder;
  const payment = useCartPayment(order, parts.tiedCoupon !== undefined, (cashback) => choose({ cashback }));
  const [isSlotListOpen, setIsSlotListOpen] = useState(false);
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const chooseSlot = () => {
    setIsSlotListOpen(order?.slot === 'due');
    scroll.current?.scrollTo({ y: 0, animated: true });
  };
  const finalizing = useFinalizeCart(placeId, order, { ...payment, chooseSlot, checkAddress });

  const load = () => dispatch(loadCart(placeId));
  useReloadOnReconnect(isFocused && status === 'failed', load);
  const hasOpened = useRef(false);
  const show = useEffectEvent(() => {
    // Back on show, the cart is as the store has kept it. It is loaded again only where that had failed, or where an
    // order has taken the cart.
    if (hasOpened.current && status !== 'idle' && status !== 'failed') {
      dispatch(showCartOf(placeId));
      dispatch(followLostCart(placeId));
    } else load();
    hasOpened.current = true;
  });
  useEffect(() => {
    if (isFocused) show();
  }, [isFocused]);

  const cartId = order?.cart._id;
  const registerView = useEffectEvent(() => order && dispatch(registerViewCart(order)));
  useEffect(() => void registerView(), [cartId]);
  const total = order?.bill.total;
  const registerTotal = useEffectEvent(() => order?.bill.total && registerCartViewed(order));
  useEffect(() => void registerTotal(), [total]);

  const body = () => {
    if (order) {
      return (
        <CartContent
          key={order.cart._id}
          {...parts}
          order={order}
          choose={choose}
          params={params}
          isReady={isSettled && !order.isCheckingAddress && !isWaitingForSlots}
          hasFailed={status === 'failed'}
          onReload={load}
          finalizing={finalizing}
          onPaymentPress={payment.choosePayment}
          scroll={scroll}
          isListOpen={isSlotListOpen}
          setIsListOpen={setIsSlotListOpen}
        />
      );
    }
    if (isGuest) return <EmptyCart />;
    // No "empty cart" while a dish is being added or an order is being placed: the person would think that it was lost.
    if (isChanging || status === 'loading' || finalizing.isFinalizing) return <Loader />;
    if (status === 'failed') return <GeneralError buttonText="recarregar" onButtonPress={load} />;
    return cart?.place ? <EmptyCart /> : <Loader />;
  };

  return (
    <SafeAreaView style={styles.screen}>
      <View pointerEvents={order && finalizing.isFinalizing ? 'none' : 'auto'} style={styles.screen}>
        <BackNavigationBar barTitle="Seu carrinho" chevronDirection="left" />
        {body()}
      </View>
      {order && (
        <PaymentSelectionModal
          visible={payment.isPickerOpen}
          place={order.place}
          orderPrice={totalInCash}
          deliveryOptionIsActive={order.isDelivery}
          onClose={payment.closePicker}
          onPaymentMethodSelect={payment.selectPayment}
          onCreditCardRegisteredCallback={() => {
            returnTo(Routes.carrinhoLista);
            payment.choosePayment();
          }}
        />
      )}
      <PixOnlyNotice {...payment.pixOnlyNotice} />
      {finalizing.views}
    </SafeAreaView>
  );
}

const EmptyCart = () => (
  <View style={styles.empty}>
    <Icon name="shopping-cart" size={normalizeWidPx(50)} color={colors.newLightBlue} />
    <Text color="newLightBlue" style={styles.emptyText}>
      Quando você colocar itens no carrinho, eles aparecerão aqui
    </Text>
    <Button colorScheme="transparentPurple" textOne="Voltar" onPress={goBack} />
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  empty: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(16),
    padding: normalizeWidPx(32),
    backgroundColor: colors.sutil,
  },
  emptyText: { textAlign: 'center' },
});
