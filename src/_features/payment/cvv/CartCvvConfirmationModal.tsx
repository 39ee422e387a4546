import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Dialog, Text, TextField } from '@/_components';
import { PaymentSvgConfirmed, PaymentSvgError } from '@/_components/svg';
import { PaymentPicture } from '@/catalogue/payments/PaymentPicture';
import { colors, normalizeWidPx, tipografy, touchHeight } from '@/config/theme';
import { sameNames } from '@/helpers/sameNames';
import { device } from '@/platform/device';
import type { ChosenPaymentMethod, CreditCard } from '@/records';
import { useAppDispatch } from '@/store';
import { forgetCardOfCarts } from '@/store/actions/cartActions';
import { DELETED, usePutValidateVerificationCode } from './verifyCard';

const ENUM_VERIFICATION_CODE_STATUSES = sameNames('IDLE', 'APPROVED', 'REJECTED', 'BLOCKED');

const FAILED = 'Um erro inesperado ocorreu. Por favor, tente novamente mais tarde.';
/** Milliseconds that the good news shows before the order goes on. */
const APPROVED_FOR = 3000;
const SHORTEST_CODE = 3;

type CartCvvConfirmationModalProps = {
  visible: boolean;
  paymentMethod: ChosenPaymentMethod;
  onCancel: () => void;
  /** Called when the order can go on, after `updatePaymentMethod`. */
  onSuccess: () => void;
  /** Gets the same way to pay, whose card now knows this device. */
  updatePaymentMethod: (paymentMethod: ChosenPaymentMethod) => void;
  /** Called when this card can't be used: another way to pay has to be chosen. */
  handleOpenChoosePaymentMethod: () => void;
};

/** Asks for the security code of a saved card that was never used on this device. */
export function CartCvvConfirmationModal({ paymentMethod, ...dialog }: CartCvvConfirmationModalProps) {
  const [asked, setAsked] = useState(paymentMethod);
  // A card that another phone has deleted leaves the cart, but not the open dialog, which is to say so.
  if (paymentMethod !== asked && (paymentMethod.cartao || !dialog.visible)) setAsked(paymentMethod);
  const { cartao } = asked;
  // Another card gets a dialog of its own: what this one says does not concern it.
  return cartao ? <CvvDialog key={cartao._id} {...dialog} cartao={cartao} paymentMethod={asked} /> : null;
}

type CvvDialogProps = CartCvvConfirmationModalProps & { cartao: CreditCard };

function CvvDialog({
  visible,
  cartao,
  paymentMethod,
  onCancel,
  onSuccess,
  updatePaymentMethod,
  handleOpenChoosePaymentMethod,
}: CvvDialogProps) {
  const [status, setStatus] = useState<string>(ENUM_VERIFICATION_CODE_STATUSES.IDLE);
  const [error, setError] = useState('');
  const { mutate, isPending } = usePutValidateVerificationCode();
  const dispatch = useAppDispatch();

  const leave = () => {
    setStatus(ENUM_VERIFICATION_CODE_STATUSES.IDLE);
    onCancel();
  };

  const verify = (cvv: string) =>
    mutate(
      { cardId: cartao._id, cvv },
      {
        async onSuccess(reply) {
          const answer = reply?.status;
          const { APPROVED, REJECTED, BLOCKED } = ENUM_VERIFICATION_CODE_STATUSES;
          if (answer === REJECTED) setError('O CVV digitado é inválido.');
          else if (answer === DELETED) {
            setStatus(DELETED);
            dispatch(forgetCardOfCarts(cartao._id));
          } else if (answer !== APPROVED && answer !== BLOCKED) setError(FAILED);
          else {
            if (answer === APPROVED) {
              const devices = { ...cartao.devices, [await device.getUniqueId()]: { isValidated: true } };
              updatePaymentMethod({ ...paymentMethod, cartao: { ...cartao, devices } });
            }
            setStatus(answer);
          }
        },
        onError: () => setError(FAILED),
      },
    );

  const goOn = useEffectEvent(() => {
    leave();
    onSuccess();
  });
  const isApproved = status === ENUM_VERIFICATION_CODE_STATUSES.APPROVED;
  useEffect(() => {
    if (!visible || !isApproved) return;
    const timer = setTimeout(goOn, APPROVED_FOR);
    return () => clearTimeout(timer);
  }, [visible, isApproved]);

  return (
    <Dialog
      visible={visible}
      handleClose={onCancel}
      isHandleCloseDisabled={isPending}
      aria-label="Código de segurança"
      contentContainerStyle={styles.content}
    >
      {isApproved ? (
        <CartCvvConfirmationModalApproved />
      ) : status === ENUM_VERIFICATION_CODE_STATUSES.BLOCKED || status === DELETED ? (
        <CartCvvConfirmationModalBlocked
          onCancel={leave}
          onConfirm={() => {
            leave();
            handleOpenChoosePaymentMethod();
          }}
        />
      ) : (
        <CartCvvConfirmationModalIdle
          cartao={cartao}
          isLoading={isPending}
          error={error}
          onConfirm={verify}
          onCancel={leave}
        />
      )}
    </Dialog>
  );
}

type IdleProps = {
  cartao: CreditCard;
  isLoading: boolean;
  error: string;
  onConfirm: (cvv: string) => void;
  onCancel: () => void;
};

function CartCvvConfirmationModalIdle({ cartao, isLoading, error, onConfirm, onCancel }: IdleProps) {
  const { nickname, nomeCartao, lastNumber } = cartao;
  const [cvv, setCvv] = useState('');
  const isLongEnough = cvv.length >= SHORTEST_CODE;
  return (
    <>
      <Text look="title" accessibilityRole="header" style={styles.centred}>
        Qual o código de segurança do seu cartão?
      </Text>
      <View style={styles.card}>
        <PaymentPicture paymentMethod={{ cartao }} style={styles.brand} />
        <View style={styles.names}>
          <Text look="name" numberOfLines={1}>
            {nickname || nomeCartao}
          </Text>
          <Text look="small">**** **** **** {lastNumber}</Text>
        </View>
      </View>
      <Text style={styles.centred}>Para finalizar seu pedido, digite o CVV que está no seu cartão.</Text>
      <TextField
        accessibilityLabel="CVV"
        placeholder="000"
        placeholderTextColor={colors.placeholder}
        keyboardType="number-pad"
        autoComplete="off"
        autoCorrect={false}
        maxLength={4}
        value={cvv}
        onChangeText={setCvv}
        style={[styles.field, isLongEnough && styles.longEnough]}
      />
      {error !== '' && (
        <Text look="small" color="newBrandRed" accessibilityLiveRegion="polite" style={styles.centred}>
          {error}
        </Text>
      )}
      <Button textOne="Continuar" disabled={!isLongEnough} loading={isLoading} onPress={() => onConfirm(cvv)} />
      <Button colorScheme="transparentPurple" textOne="voltar para o carrinho" loading={isLoading} onPress={onCancel} />
    </>
  );
}

const CartCvvConfirmationModalApproved = () => (
  <>
    <View style={styles.picture}>
      <PaymentSvgConfirmed />
    </View>
    <Text look="title" accessibilityRole="header" style={styles.centred}>
      Código confirmado!
    </Text>
    <Text accessibilityLiveRegion="polite" style={styles.centred}>
      Seu pedido será finalizado em instantes
    </Text>
  </>
);

const CartCvvConfirmationModalBlocked = ({ onCancel, onConfirm }: { onCancel: () => void; onConfirm: () => void }) => (
  <>
    <View style={styles.picture}>
      <PaymentSvgError />
    </View>
    <Text look="title" color="newBrandRed" accessibilityRole="header" style={styles.centred}>
      Cartão não validado
    </Text>
    <Text style={styles.centred}>Cadastre o seu cartão novamente</Text>
    <Button textOne="Continuar" onPress={onConfirm} />
    <Button colorScheme="transparentPurple" textOne="voltar para o carrinho" onPress={onCancel} />
  </>
);

const styles = StyleSheet.create({
  content: { gap: normalizeWidPx(14) },
  centred: { textAlign: 'center' },
  picture: { alignItems: 'center' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    padding: normalizeWidPx(12),
    borderRadius: normalizeWidPx(12),
    backgroundColor: colors.verySoftGray,
  },
  brand: { width: normalizeWidPx(44), height: normalizeWidPx(30) },
  names: { flex: 1, gap: normalizeWidPx(2) },
  field: {
    alignSelf: 'center',
    width: normalizeWidPx(130),
    minHeight: touchHeight(52),
    borderWidth: 1,
    borderColor: colors.defaultGray10,
    borderRadius: normalizeWidPx(12),
    textAlign: 'center',
    color: colors.defaultGray50,
    fontFamily: tipografy.fontFamilies.montserratBold,
    fontSize: tipografy.sizeBig,
  },
  longEnough: { borderColor: colors.brand20 },
});
