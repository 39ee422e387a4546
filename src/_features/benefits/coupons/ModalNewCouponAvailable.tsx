import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Dialog, Text } from '@/_components';
import { CouponSvg } from '@/_components/svg';
import { usePromptTurn } from '@/_features/prompts/usePromptTurn';
import { normalizeWidPx } from '@/config/theme';
import { ButtonMain } from '@/legacy-components';
import { openCoupons } from '@/services/navigation';
import { Requests } from '@/services/requests';
import { useAppDispatch, useAppSelector } from '@/store';
import { eventFailureText, sendError } from '@/store/actions/errorActions';
import { selectSignedInUsuario } from '@/store/selectors';

const TIMES_SHOWN = 2;

/** Tells of a new coupon, twice at most. Whether there is one is decided when the home has loaded. */
export function ModalNewCouponAvailable() {
  const dispatch = useAppDispatch();
  const timesViewed = useAppSelector(
    (state) => selectSignedInUsuario(state)?.hints?.coupon?.quantityNewCouponWasViewed,
  );
  const [isNew, setIsNew] = useState(timesViewed !== undefined && timesViewed < TIMES_SHOWN);
  const isShown = usePromptTurn(isNew);

  const close = (event: string, code: number, count: number) => {
    Requests.setHintsCoupon(count).catch((failure) =>
      dispatch(sendError(eventFailureText(`ModalNewCouponAvailable.${event}()`, failure), code)),
    );
    setIsNew(false);
  };
  const handleClose = () => close('handleClose', 64, (timesViewed ?? 0) + 1);
  const handleSeeCoupon = () => {
    close('handleSeeCoupon', 65, TIMES_SHOWN);
    openCoupons();
  };

  return (
    <Dialog visible={isShown} handleClose={handleClose} contentContainerStyle={styles.content} aria-label="Novo cupom">
      <CouponSvg />
      <Text look="title" color="brand20" style={styles.text}>
        Você tem um cupom disponível!
      </Text>
      <Text style={styles.text}>Vem logo aproveitar, mas não demora porque é por tempo limitado!</Text>
      <ButtonMain secundary strong textFirst="ver cupom" onPress={handleSeeCoupon} />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    gap: normalizeWidPx(14),
  },
  text: { textAlign: 'center' },
});
