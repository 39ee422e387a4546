import { StyleSheet, View } from 'react-native';
import { Button, Icon, type IconName, Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { navigate } from '@/services/navigation';
import { ROOT_ROUTES, Routes } from '@/services/navigation/routes';

type Step = {
  key: string;
  icon: IconName;
  regular_text_one?: string;
  bold_text_one?: string;
  regular_text_two?: string;
  bold_text_two?: string;
};

const NU_PAY_AUTH_STEPS: Step[] = [
  {
    key: 'first-step',
    icon: 'smartphone',
    regular_text_one: 'Escolha pagar suas compras no',
    bold_text_one: 'crédito',
    regular_text_two: 'ou',
    bold_text_two: 'débito',
  },
  {
    key: 'second-step',
    icon: 'shield',
    bold_text_one: 'É seguro.',
    regular_text_two: 'Sua conta fica vinculada e você não precisa mais digitar os dados do cartão',
  },
  {
    key: 'third-step',
    icon: 'attach-money',
    regular_text_one: 'Possibilidade de receber',
    bold_text_one: 'limite extra temporário',
    regular_text_two: 'nas cobranças no crédito',
  },
];

export const PaymentNupayAuthCardNoAuth = () => (
  <View style={styles.steps}>
    <Text face="montserratBold" size="sizeTitle01">
      {'Autorizar pagamentos em\num clique com NuPay'}
    </Text>
    <Text>
      Para essa e próximas compras no{' '}
      <Text face="montserratBold" color="newBrand">
        tarvo delivery
      </Text>
    </Text>
    {NU_PAY_AUTH_STEPS.map(({ key, icon, ...texts }) => (
      <View key={key} style={styles.step}>
        <View style={styles.circle}>
          <Icon name={icon} size={normalizeWidPx(18)} color={colors.newBrand} />
        </View>
        <Text style={styles.text}>
          {texts.regular_text_one && `${texts.regular_text_one} `}
          <Text face="montserratBold">{texts.bold_text_one} </Text>
          {texts.regular_text_two && `${texts.regular_text_two} `}
          <Text face="montserratBold">{texts.bold_text_two}</Text>
        </Text>
      </View>
    ))}
    <Button
      colorScheme="white"
      textOne="autorizar app do Nubank"
      onPress={() => navigate(ROOT_ROUTES.CARDS, { screen: Routes.nupayAuth })}
      style={styles.button}
    />
  </View>
);

const styles = StyleSheet.create({
  steps: { gap: normalizeWidPx(14) },
  step: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(12) },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: normalizeWidPx(40),
    height: normalizeWidPx(40),
    borderRadius: normalizeWidPx(20),
    backgroundColor: colors.pinkLight,
  },
  text: { flex: 1 },
  button: { marginTop: normalizeWidPx(10) },
});
