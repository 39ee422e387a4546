import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';

const Strong = ({ children }: { children: string }) => <Text style={styles.strong}>{children}</Text>;

export const KnowMoreCashback = () => (
  <>
    <View style={styles.badge}>
      <Icon name="attach-money" size={normalizeWidPx(56)} color={colors.white} />
    </View>
    <ScrollView style={styles.scroll} contentContainerStyle={styles.texts} showsVerticalScrollIndicator={false}>
      <Text style={styles.text}>
        {'Você paga pelo PIX e acumula '}
        <Strong>cashback</Strong>
        {'. Use seu saldo acumulado para finalizar um pedido ou se prefirir acumule para futuras compras.'}
      </Text>
      <Text style={styles.heading}>Como será?</Text>
      <Text style={styles.text}>
        {'Na etapa de finalização do pedido você terá que realizar o pagamento pelo app com '}
        <Strong>PIX</Strong>
        {
          '. O resto pode deixar que eu entrego pra você! Seu saldo vai estar disponível 12h após a finalização do pedido.'
        }
      </Text>
    </ScrollView>
  </>
);

const { montserratRegular, montserratSemiBold, montserratBold } = tipografy.fontFamilies;

const styles = StyleSheet.create({
  badge: {
    width: normalizeWidPx(85),
    height: normalizeWidPx(85),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: normalizeWidPx(43),
    backgroundColor: colors.newBrandRed,
  },
  scroll: { flex: 1, borderTopWidth: 1, borderBottomWidth: 1, borderColor: colors.defaultGray90 },
  texts: { flexGrow: 1, justifyContent: 'center', gap: normalizeWidPx(16), paddingVertical: normalizeWidPx(16) },
  text: {
    fontSize: tipografy.sizeTitle01,
    lineHeight: normalizeWidPx(25),
    color: colors.defaultGray50,
    fontFamily: montserratRegular,
  },
  heading: { color: colors.newBrand, fontSize: tipografy.sizeTitle02, fontFamily: montserratSemiBold },
  strong: { color: colors.newBrand, fontFamily: montserratBold },
});
