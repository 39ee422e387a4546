import { type ComponentProps, type ComponentRef, type RefObject, useState } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { Icon, KeyboardFrame, ReloadLine, Text, Touchable } from '@/_components';
import { DeliveryTypeSelect } from '@/_features/delivery/DeliveryTypeSelect';
import { STANDARD_DELIVERY } from '@/_features/delivery/deliveryChoice';
import { ProductCarousel } from '@/catalogue/products/ProductCarousel';
import { CARD_SHADOW, colors, normalizeWidPx, PAGE_EDGE, touchHeight } from '@/config/theme';
import { moneyLabel } from '@/helpers';
import { ButtonMain } from '@/legacy-components';
import type { CartProduct, Reais } from '@/records';
import { navigateNestedNavigator } from '@/services/navigation';
import type { CartParams } from '@/services/navigation/routeParams';
import { ADDRESSES_STACK_ROUTES, ROOT_ROUTES, Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { getCarrinho, setAddressesAssociatedWithCart } from '@/store/actions/cartActions';
import { selectPlaceCart } from '@/store/selectors';
import { registerBeginCheckout } from './analytics';
import { CartBenefits } from './benefitButtons/CartBenefits';
import { CartPaymentSection } from './bill/CartPaymentSection';
import { CartDialogs, type OpenCartDialog } from './CartDialogs';
import { CartNote } from './CartNote';
import { hasUnavailableProducts, isMinimumOrderReached } from './cartChecks';
import { DeliveryOrPickUp } from './DeliveryOrPickUp';
import { FidelityCardProgressBar } from './FidelityCardProgressBar';
import type { useFinalizeCart } from './finalizing/useFinalizeCart';
import { CartOrderCard } from './lines/CartOrderCard';
import { CartSelected } from './openCarts/CartSelected';
import type { CartOrder } from './order';
import type { useCartOrder } from './useCartOrder';
import { useContinueBuying } from './useContinueBuying';

type CartContentProps = Omit<
  ReturnType<typeof useCartOrder>,
  'order' | 'checkAddress' | 'isWaitingForSlots' | 'totalInCash'
> & {
  order: CartOrder;
  params: CartParams;
  /** The cart on show is the one that would be ordered: no change is under way. */
  isReady: boolean;
  hasFailed: boolean;
  onReload: () => void;
  finalizing: ReturnType<typeof useFinalizeCart>;
  onPaymentPress: () => void;
  scroll: RefObject<ComponentRef<typeof ScrollView> | null>;
} & Pick<ComponentProps<typeof DeliveryTypeSelect>, 'isListOpen' | 'setIsListOpen'>;

/** A cart with something in it. */
export function CartContent({
  order,
  params,
  choose,
  tiedCoupon,
  isAccumulateOnly,
  balanceState,
  missingForFreeDelivery,
  isAddressNew,
  isReady,
  hasFailed,
  onReload,
  finalizing,
  onPaymentPress,
  scroll,
  ...slotList
}: CartContentProps) {
  const { cart, place, isDelivery, address, delivery, observacao } = order;
  const dispatch = useAppDispatch();
  const navigateContinueBuying = useContinueBuying(params, place);
  const [dialog, setDialog] = useState<OpenCartDialog>();
  const isLacking = hasUnavailableProducts(cart);
  const { waiting, isGone } = useAppSelector(selectPlaceCart(place._id));
  const isLeaving = ({ _id }: CartProduct) =>
    waiting.some((wish) => wish.kind === 'empty' || (wish.kind === 'line' && wish.lineId === _id && !wish.quantidade));

  const chooseAddress = () =>
    navigateNestedNavigator(
      ROOT_ROUTES.ADDRESSES,
      {
        place,
        addresses: cart.addresses,
        selectedAddress: address,
        fallbackRoute: Routes.carrinhoLista,
        onSelectAddress({ _id }) {
          if (_id) dispatch(setAddressesAssociatedWithCart({ [cart._id]: _id }));
          dispatch(getCarrinho(place._id, true));
        },
      },
      ADDRESSES_STACK_ROUTES.SELECT_DELIVERY_ADDRESS,
    );
  const openChoosePaymentMethodModal = () => {
    dispatch(registerBeginCheckout(order));
    onPaymentPress();
  };

  return (
    <KeyboardFrame enabled={Platform.OS !== 'ios'} style={styles.fill}>
      {/* In view wherever the person is in a long cart: it says why the cart can't be ordered. */}
      {hasFailed && (
        <ReloadLine
          text={`Não foi possível atualizar o seu carrinho.${isGone ? ' Se persistir, esvazie-o.' : ''}`}
          onReload={onReload}
          style={styles.failure}
        />
      )}
      <ScrollView
        ref={scroll}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        style={styles.scroll}
        contentContainerStyle={styles.content}
      >
        {params.isLatestShoppingCartsVisible && <CartSelected cart={cart} />}
        <DeliveryOrPickUp
          order={order}
          // A cart that could not be read brings no answer for its address either.
          isCheckingAddress={order.isCheckingAddress && !hasFailed}
          isAddressNew={isAddressNew && !hasFailed}
          onDeliveryChange={(chosen) => choose({ isDelivery: chosen, ...(!chosen && { delivery: STANDARD_DELIVERY }) })}
          onAddressPress={chooseAddress}
        />
        {(address || !isDelivery) && (
          <DeliveryTypeSelect
            place={place}
            cartId={cart._id}
            selectedDelivery={delivery}
            setSelectedDelivery={(chosen) => choose({ delivery: chosen })}
            standardDelivery={{ deliveryPrice: address?.precoEntrega, deliverySchedule: place.tempoEntrega ?? '' }}
            isDeliveryOptionActive={isDelivery}
            {...slotList}
          />
        )}
        {isLacking && (
          <Text look="small" face="montserratBold" color="newBrandRed" style={styles.centred}>
            Seu carrinho possui produtos ou opções que não estão mais disponíveis para compra, isso pode ter ocorrido
            por falta de estoque. Troque as opções ou os produtos para continuar.
          </Text>
        )}
        <View style={styles.card}>
          <CartOrderCard products={cart.produtos} handleCartProductPress={setDialog} isLeaving={isLeaving} />
          {Boolean(cart.suggestedProducts?.length) && <View style={styles.rule} />}
          <ProductCarousel
            products={cart.suggestedProducts ?? []}
            boldTitle="a galera tá pedindo muito"
            comesFromPlacePage
            place={place}
            isUniqueBaseActive={place.isUniqueBaseActive}
            clickSourceList="CARRINHO_SUGESTAO"
            listName="Carrinho sugestão"
            listType="Sugestão"
            noPadding
          />
          <Touchable onPress={navigateContinueBuying} style={styles.keepShopping}>
            <Text look="name" color="brand20">
              continuar comprando
            </Text>
          </Touchable>
          <CartBenefits
            order={order}
            coupon={tiedCoupon}
            isReady={isReady && !finalizing.isFinalizing}
            balanceState={balanceState}
            isAccumulateOnly={isAccumulateOnly}
            onCashbackChoice={(cashback) => choose({ cashback })}
            onContinueBuying={navigateContinueBuying}
          />
          <FidelityCardProgressBar {...cart.userFidelityCard} style={styles.fidelity} />
          <CartPaymentSection
            order={order}
            hasCoupon={tiedCoupon !== undefined}
            missingForFreeDelivery={missingForFreeDelivery}
            handlePaymentMethodPress={openChoosePaymentMethodModal}
          />
          <CartNote value={observacao} onChange={(text) => choose({ observacao: text })} />
          <FinalizeButton
            minimum={isMinimumOrderReached(place, cart) ? undefined : place.pedidoMinimo}
            disabled={isLacking || hasFailed}
            isWaiting={!hasFailed && (!isReady || finalizing.isPreparing || finalizing.isFinalizing)}
            onPress={finalizing.finalize}
          />
        </View>
        <Touchable disabled={finalizing.isFinalizing} onPress={() => setDialog('empty')} style={styles.makeEmpty}>
          <Icon name="remove-shopping-cart" size={normalizeWidPx(18)} color={colors.danger30} />
          <Text look="small" color="danger30">
            Esvaziar todo o carrinho
          </Text>
        </Touchable>
      </ScrollView>
      <CartDialogs order={order} params={params} open={dialog} onClose={() => setDialog(undefined)} />
    </KeyboardFrame>
  );
}

type FinalizeButtonProps = {
  /** The least order of the place, while the cart does not reach it. */
  minimum?: Reais;
  disabled: boolean;
  isWaiting: boolean;
  onPress: () => void;
};

const FinalizeButton = ({ minimum, disabled, isWaiting, onPress }: FinalizeButtonProps) =>
  minimum ? (
    <ButtonMain
      disabled
      textFirst="Pedido mínimo"
      textEnd={moneyLabel(minimum)}
      customStyleTextFirst={styles.white}
      customStyleTextSecond={styles.white}
      style={[styles.finalize, styles.belowMinimum]}
    />
  ) : (
    <ButtonMain
      firstStrong
      textFirst="finalizar"
      textEnd="o pedido"
      disabled={disabled || isWaiting}
      loading={isWaiting}
      onPress={onPress}
      style={styles.finalize}
    />
  );

const styles = StyleSheet.create({
  fill: { flex: 1 },
  scroll: { flex: 1, backgroundColor: colors.verySoftGray },
  content: { gap: normalizeWidPx(14), padding: PAGE_EDGE },
  centred: { textAlign: 'center' },
  card: {
    padding: normalizeWidPx(16),
    borderRadius: normalizeWidPx(20),
    backgroundColor: colors.white,
    boxShadow: CARD_SHADOW,
  },
  rule: { height: StyleSheet.hairlineWidth, backgroundColor: colors.defaultGray90 },
  keepShopping: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: touchHeight(48),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.defaultGray90,
  },
  fidelity: { marginVertical: normalizeWidPx(16) },
  finalize: { marginTop: normalizeWidPx(16) },
  belowMinimum: { backgroundColor: colors.defaultGray70, opacity: 1 },
  white: { color: colors.white },
  makeEmpty: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(8),
    minHeight: 44,
  },
  failure: { paddingHorizontal: PAGE_EDGE, backgroundColor: colors.warning10 },
});
