import { StyleSheet } from 'react-native';
import { PageWrapper, Text } from '@/_components';
import { ChangePhoneNumberSvg } from '@/_components/svg';
import { normalizeWidPx } from '@/config/theme';
import { ButtonTransparent } from '@/legacy-components';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';

/** Explains what a change of number means, before it begins. */
export function ChangePhoneNumberExplanationScreen() {
  const { usuarioId } = useRouteParams(Routes.changePhoneNumberExplanationScreen);
  const navigation = useScreenNavigation();
  return (
    <PageWrapper
      barTitle="Mudar Número"
      capitalizeBarTitle={false}
      chevronDirection="left"
      scrollable
      contentStyle={styles.content}
    >
      <ChangePhoneNumberSvg width={normalizeWidPx(67)} height={normalizeWidPx(118)} />
      <Text style={styles.text}>
        Utilize a funcionalidade mudar número Para migrar seus dados de conta, pedidos e favoritos de seu número atual
        para um novo. Você não poderá desfazer essa mudança.
      </Text>
      <Text style={styles.text}>Para continuar, certifique-se de que seu novo número pode receber SMS.</Text>
      <ButtonTransparent onPress={() => navigation.navigate(Routes.insertNewPhoneNumber, { usuarioId })}>
        <Text look="name" size="sizeTitle01" color="success20">
          Continuar
        </Text>
      </ButtonTransparent>
    </PageWrapper>
  );
}

const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(24),
    padding: normalizeWidPx(32),
  },
  text: { textAlign: 'center' },
});
