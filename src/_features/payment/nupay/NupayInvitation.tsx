import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { navigateNestedNavigator } from '@/services/navigation';
import { ROOT_ROUTES, Routes } from '@/services/navigation/routes';
import { useAppSelector } from '@/store';

/** Invites the person to authorise the bank's one-click payment, so that later orders can be paid with it. */
export function NupayInvitation({ style }: { style?: StyleProp<ViewStyle> }) {
  const isInvited = useAppSelector(({ auth }) => auth.isNupayAuthVisible && !auth.usuario?.isNuPayAuthorized);
  if (!isInvited) return null;
  const navigateToMyCreditCardsModal = () =>
    navigateNestedNavigator(ROOT_ROUTES.CARDS, { isFinalizacaoPagamento: false }, Routes.modalMeusCartoes);
  return (
    <Touchable onPress={navigateToMyCreditCardsModal} style={[styles.invitation, style]}>
      <Text look="small">Agora você pode pré-autorizar os seus pagamentos com Nubank</Text>
      <Text look="small" face="montserratBold" color="brand20">
        Saiba mais
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  invitation: {
    gap: normalizeWidPx(4),
    padding: normalizeWidPx(12),
    borderRadius: normalizeWidPx(8),
    backgroundColor: colors.sutil,
  },
});
