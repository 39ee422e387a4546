import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon, Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';

const Strong = ({ children }: { children: string }) => (
  <Text face="montserratBold" color="newBrand">
    {children}
  </Text>
);

export const KnowMoreCashback = () => (
  <>
    <View style={styles.badge}>
      <Icon name="attach-money" size={normalizeWidPx(56)} color={colors.white} />
    </View>
    <ScrollView style={styles.scroll} contentContainerStyle={styles.texts} showsVerticalScrollIndicator={false}>
      <Text size="sizeTitle01" color="defaultGray50" style={styles.text}>
        {'Você paga pelo PIX e acumula '}
        <Strong>cashback</Strong>
        {'. Use seu saldo acumulado para finalizar um pedido ou se prefirir acumule para futuras compras.'}
      </Text>
      <Text look="title" face="montserratSemiBold">
        Como será?
      </Text>
      <Text size="sizeTitle01" color="defaultGray50" style={styles.text}>
        {'Na etapa de finalização do pedido você terá que realizar o pagamento pelo app com '}
        <Strong>PIX</Strong>
        {
          '. O resto pode deixar que eu entrego pra você! Seu saldo vai estar disponível 12h após a finalização do pedido.'
        }
      </Text>
    </ScrollView>
  </>
);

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
  text: { lineHeight: normalizeWidPx(25) },
});
