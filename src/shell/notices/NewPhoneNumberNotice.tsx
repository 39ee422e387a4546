import { StyleSheet } from 'react-native';
import { Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { useAppDispatch, useAppSelector } from '@/store';
import { closeNewPhoneNumberSucessModal } from '@/store/actions/noticeActions';
import { Backdrop } from './Backdrop';
import { SmallCard } from './SmallCard';

/** "5571999990000" as "+55 71 99999-0000"; a number of another length stays as it is. */
const masked = (digits: string) => digits.replace(/^(\d{2})(\d{2})(\d{5})(\d{4})$/, '+$1 $2 $3-$4');

export function NewPhoneNumberNotice() {
  const dispatch = useAppDispatch();
  const phone = useAppSelector(({ auth }) => auth.usuarioCellphone);
  const close = () => dispatch(closeNewPhoneNumberSucessModal());
  return (
    <Backdrop onPress={close}>
      <SmallCard
        title="Aêêêêê!😁"
        text={
          <Text>
            {'Seu novo número agora é\n'}
            <Text face="montserratBold">{masked(phone)}</Text>
          </Text>
        }
      />
      <Touchable onPress={close} aria-label="Ok, entendi" style={styles.button}>
        <Text look="title" size="sizeTitle01" color="white">
          Ok, entendi
        </Text>
      </Touchable>
    </Backdrop>
  );
}

const styles = StyleSheet.create({
  button: {
    width: normalizeWidPx(260),
    height: normalizeWidPx(57),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: normalizeWidPx(12),
    backgroundColor: colors.successLight,
  },
});
