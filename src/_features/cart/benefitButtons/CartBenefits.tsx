import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DialogWarning, Icon, ModalWindow, PageWrapper, Text, Touchable } from '@/_components';
import { PAYMENT_REFUSED } from '@/_features/benefits/coupons/couponRules';
import { colors, normalizeWidPx } from '@/config/theme';
import { moneyLabel } from '@/helpers';
import type { Coupon, Reais } from '@/records';
import { navigateNestedNavigator } from '@/services/navigation';
import { ROOT_ROUTES, Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { isCouponLost, removeCouponFromCart } from '@/store/actions/couponActions';
import { allowsCashback, allowsCoupon, type CashbackChoice } from '../benefits';
import { isWorthCoupon } from '../cartChecks';
import type { CartOrder } from '../order';
import type { BalanceState } from '../useCartCashback';
import { CashbackButton } from './CashbackButton';
import { CashbackUseOrAccumulateModal } from './CashbackUseOrAccumulateModal';
import { CouponButton } from './CouponButton';

type CartBenefitsProps = {
  order: CartOrder;
  /** Tied to the cart, whether the chosen payment allows it or not. */
  coupon?: Coupon;
  /** The cart on show is the server's, and not being ordered: its own order uses a coupon up, which is no news. */
  isReady: boolean;
  balanceState: BalanceState;
  isAccumulateOnly: boolean;
  onCashbackChoice: (choice: CashbackChoice) => void;
  onContinueBuying: () => void;
};

type OpenDialog = 'limit' | 'help' | 'pix' | 'choice';

/** A coupon or cashback for this order, never both, and what the person has to know about them. */
export function CartBenefits({
  order,
  coupon,
  isReady,
  balanceState,
  isAccumulateOnly,
  onCashbackChoice,
  onContinueBuying,
}: CartBenefitsProps) {
  const { cart, place, payment, bill, cashback } = order;
  const { choice, balance, earned } = cashback;
  const dispatch = useAppDispatch();
  const [open, setOpen] = useState<OpenDialog>();
  const close = () => setOpen(undefined);

  // The notice stays until the person has read why the order costs more: only then does the coupon leave the cart.
  const [lostCoupon, setLostCoupon] = useState<Coupon>();
  const isLost = coupon !== undefined && coupon === lostCoupon;
  const followCoupon = useEffectEvent(async () => {
    if (coupon && (await isCouponLost(coupon))) setLostCoupon(coupon);
  });
  useEffect(() => void followCoupon(), []);

  const isCouponAllowed = allowsCoupon(payment, coupon);
  const isCashbackAllowed = allowsCashback(payment);
  // The notice opens each time that a way to pay comes to exclude the coupon, and again with a press on it.
  const refusal = isCouponAllowed || isLost ? undefined : `${coupon?._id} ${payment.sigla}`;
  const { message, paymentMethod } = coupon?.paymentMessage ?? PAYMENT_REFUSED;
  const [toldRefusal, setToldRefusal] = useState<string>();
  if (!refusal && toldRefusal) setToldRefusal(undefined);

  const hasCoupons = useAppSelector(({ auth }) => auth.usuario?.isCouponActive === true);
  const showsCoupon = hasCoupons && (place.pagamentoOnlineIsAtivo || cart.hasPlaceDigitalWallet);
  const showsCashback = cashback.isOffered && cart.isPlaceAllowedToCashbackUsage && balanceState !== 'failed';

  const removeCoupon = () => dispatch(removeCouponFromCart(cart._id));
  const onPressCouponButton = () => {
    if (choice) setOpen('limit');
    else if (!isCouponAllowed) setToldRefusal(undefined);
    else {
      const from = { comesFromCartListScreen: true, cartId: cart._id, place, totalCart: cart.precoTotal };
      navigateNestedNavigator(ROOT_ROUTES.COUPON, from, Routes.couponModal);
    }
  };
  const onPressCashbackButton = () =>
    setOpen(coupon && isCouponAllowed ? 'limit' : isCashbackAllowed ? 'choice' : 'pix');

  return (
    <View>
      {showsCoupon && showsCashback && (
        <Touchable onPress={() => setOpen('help')} style={styles.heading}>
          <Text look="small" face="montserratSemiBold">
            Escolha um dos benefícios para utilizar:
          </Text>
          <Icon name="info-outline" size={normalizeWidPx(16)} color={colors.defaultGray20} />
        </Touchable>
      )}
      {showsCoupon && (
        <CouponButton
          activeCoupon={coupon}
          isCashbackBeingUsed={choice !== ''}
          formOfPaymentAllowsCoupon={isCouponAllowed}
          onPress={onPressCouponButton}
          onPressRemove={removeCoupon}
        />
      )}
      {showsCashback && (
        <CashbackButton
          isLoading={balanceState === 'loading'}
          useOrAccumulateCashback={choice}
          formOfPaymentAllowsCashback={isCashbackAllowed}
          accumulateCashbackOnly={isAccumulateOnly}
          totalValueCashback={earned}
          cashbackBalanceBeingUsed={moneyLabel(bill.cashbackValue)}
          isCouponBeingUsed={coupon !== undefined && isCouponAllowed}
          onPress={onPressCashbackButton}
          onPressRemove={() => onCashbackChoice('')}
        />
      )}
      {(showsCoupon || showsCashback) && <View style={styles.rule} />}

      {balance && (
        <CashbackUseOrAccumulateModal
          isVisible={open === 'choice'}
          onClose={close}
          balance={balance}
          useOrAccumulateCashback={choice}
          setUseOrAccumulateCashback={onCashbackChoice}
          totalValueCashback={earned}
        />
      )}
      <CouponMinimumPriceModal
        visible={coupon !== undefined && !isLost && !isWorthCoupon(cart, coupon)}
        couponValue={coupon?.minimumValueOfShoppingCart ?? 0}
        confirmModal={onContinueBuying}
        closeModal={removeCoupon}
      />
      <DialogWarning
        visible={isLost && isReady}
        handleClose={removeCoupon}
        position="center"
        title="Ops!"
        description={
          <Text>
            O cupom <Text face="montserratBold">{lostCoupon?.code}</Text> não é mais válido.
          </Text>
        }
        primaryButton={{ textOne: 'entendi', onPress: removeCoupon }}
      />
      <DialogWarning
        visible={refusal !== undefined && refusal !== toldRefusal}
        handleClose={() => setToldRefusal(refusal)}
        position="center"
        testID="coupon-disabled-form-of-payment-modal"
        title="Ops!"
        description={
          <Text>
            {message} <Text face="montserratBold">{paymentMethod}</Text>.
          </Text>
        }
        primaryButton={{ textOne: 'entendi', onPress: () => setToldRefusal(refusal) }}
      />
      <PixOnlyNotice visible={open === 'pix'} onClose={close} />
      <DialogWarning
        visible={open === 'limit'}
        handleClose={close}
        position="center"
        testID="cannot-use-two-benefits-modal"
        title="Limite de benefícios"
        description={
          <Text>
            Você pode escolher apenas <Text face="montserratBold">um{'\n'}dos benefícios</Text> para este pedido!
          </Text>
        }
        primaryButton={{ textOne: 'ir para central de ajuda', onPress: () => setOpen('help') }}
        secondaryButton={{ textOne: 'fechar', onPress: close }}
      />
      <ModalBenefitsHelp visible={open === 'help'} onClose={close} />
    </View>
  );
}

/** Shown here, and when a way to pay takes away the cashback that was chosen. */
export const PixOnlyNotice = ({ visible, onClose }: { visible: boolean; onClose: () => void }) => (
  <DialogWarning
    visible={visible}
    handleClose={onClose}
    position="center"
    testID="cashback-disabled-form-of-payment-modal"
    title="Ops!"
    description={
      <Text>
        Cashback válido apenas para pagamentos via <Text face="montserratBold">PIX</Text>
      </Text>
    }
    primaryButton={{ textOne: 'entendi', onPress: onClose }}
  />
);

type CouponMinimumPriceModalProps = {
  visible: boolean;
  couponValue: Reais;
  confirmModal: () => void;
  /** Takes the coupon off the cart. */
  closeModal: () => void;
};

const CouponMinimumPriceModal = ({ visible, couponValue, confirmModal, closeModal }: CouponMinimumPriceModalProps) => (
  <DialogWarning
    visible={visible}
    handleClose={closeModal}
    testID="coupon-minimum-price-modal"
    title="Ops!"
    description={
      <Text>
        Cupom válido apenas para pedidos a partir de <Text face="montserratBold">{moneyLabel(couponValue)}</Text>
      </Text>
    }
    primaryButton={{ textOne: 'adicionar mais item', onPress: confirmModal }}
    secondaryButton={{ textOne: 'remover cupom', onPress: closeModal }}
  />
);

const ModalBenefitsHelp = ({ visible, onClose }: { visible: boolean; onClose: () => void }) => (
  <ModalWindow visible={visible} animationType="fade" onRequestClose={onClose} aria-label="Ajuda">
    <PageWrapper barTitle="AJUDA" chevronDirection="left" onChevronPress={onClose} contentStyle={styles.help}>
      <Text look="title">Escolha do benefício (cupom ou cashback)</Text>
      <Text>
        Opa! Apenas um dos benefícios, cashback ou cupom de desconto, poderá ser utilizado por pedido, beleza? 👍
      </Text>
    </PageWrapper>
  </ModalWindow>
);

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(6),
    minHeight: 44,
    marginBottom: normalizeWidPx(-8),
  },
  rule: {
    height: StyleSheet.hairlineWidth,
    marginTop: normalizeWidPx(14),
    backgroundColor: colors.defaultGray90,
  },
  help: { gap: normalizeWidPx(12), padding: normalizeWidPx(20) },
});
