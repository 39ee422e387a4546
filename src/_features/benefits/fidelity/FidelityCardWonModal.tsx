import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Dialog, Text, Touchable } from '@/_components';
import { PresentSvg } from '@/_components/svg';
import { usePromptTurn } from '@/_features/prompts/usePromptTurn';
import { colors, normalizeWidPx } from '@/config/theme';
import { format, moneyLabel } from '@/helpers';
import { usePutHint } from '@/services/hooks';
import { navigate } from '@/services/navigation';
import { ROOT_ROUTES, Routes } from '@/services/navigation/routes';
import { useNavigateToPlace } from '@/services/navigation/useNavigateToPlace';
import { useAppSelector } from '@/store';
import { selectDeliveryAddress, selectSignedInUsuario } from '@/store/selectors';

/**
 * Tells of the coupon that a full card has earned. It opens while the person's hints say that the reward is yet to be
 * seen.
 */
export function FidelityCardWonModal() {
  const hints = useAppSelector((state) => selectSignedInUsuario(state)?.hints);
  const hasAddress = useAppSelector((state) => selectDeliveryAddress(state) !== null);
  const reward = hints?.couponFidelityCard;
  const hasSeen = hints?.hasSeenCouponFidelityCard;
  const isUnseen = hasSeen !== true && Boolean(reward?.rewardValue);
  const [decided, setDecided] = useState({ hasSeen, isUnseen });
  if (decided.hasSeen !== hasSeen) setDecided({ hasSeen, isUnseen });
  const isShown = usePromptTurn(decided.isUnseen && hasAddress);
  const { mutate: putHint } = usePutHint();
  const { navigateToPlace } = useNavigateToPlace();

  const close = () => {
    putHint({ hasSeenCouponFidelityCard: true });
    setDecided({ hasSeen, isUnseen: false });
  };
  const openCards = () => {
    navigate(ROOT_ROUTES.MAIN, { screen: Routes.fidelityCardList });
    close();
  };
  const buy = () => {
    if (reward) navigateToPlace({ place: reward.place, clickSourceList: 'FIDELITY_CARD_WON_MODAL' });
    close();
  };

  const placeName = reward?.place?.nomeExibicao ?? '';
  const end = reward?.expirationDate;
  return (
    <Dialog visible={isShown} handleClose={close} contentContainerStyle={styles.content} aria-label="Parabéns!">
      <PresentSvg />
      <Text look="section">Parabéns!</Text>
      <Text style={styles.text}>
        {`Você completou o cartão fidelidade da loja ${placeName} e ganhou de presente um cupom de desconto no valor de: `}
      </Text>
      <View style={styles.value}>
        <Text look="title" size="sizeBig" color="brand20">
          {moneyLabel(reward?.rewardValue ?? 0)}
        </Text>
      </View>
      <Text look="small" style={styles.text}>
        {`O seu cupom estará disponível até às ${end ? format(end, 'hh:mm') : ''} do dia ${
          end ? format(end, 'dd/MM') : ''
        } somente para compras no ${placeName}`}
      </Text>
      <Touchable onPress={openCards} style={styles.link}>
        <Text look="small" color="newBrandRed" style={styles.underlined}>
          confira todas as regras aqui
        </Text>
      </Touchable>
      <Button textOne="comprar agora" onPress={buy} style={styles.button} />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    gap: normalizeWidPx(12),
  },
  text: { textAlign: 'center' },
  value: {
    paddingHorizontal: normalizeWidPx(24),
    paddingVertical: normalizeWidPx(8),
    borderRadius: normalizeWidPx(12),
    backgroundColor: colors.sutil,
  },
  link: { justifyContent: 'center', minHeight: 44 },
  underlined: { textDecorationLine: 'underline' },
  button: { alignSelf: 'stretch' },
});
