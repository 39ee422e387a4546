import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon, PageWrapper, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx, PAGE_EDGE, touchHeight } from '@/config/theme';
import { moneyLabel } from '@/helpers';
import { alerts } from '@/platform/alerts';
import { clipboard } from '@/platform/clipboard';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { NumberedStep } from '../NumberedStep';

const LEAVES_AFTER = 2000;

const INSTRUCTIONS = [
  'Copie o código que geramos aqui acima',
  'Abra o app do seu banco, na seção PIX',
  'No app do seu banco vá na opção “PIX copia e cola” e cole o código que você copiou aqui',
  'Confirme o valor, e efetue o pagamento',
];

/** How an order that waits for its Pix is paid, in the app of the person's own bank. */
export function PixModal() {
  const { pixData } = useRouteParams(Routes.pixModal);
  const { chavePagamento = '', valorTotalPedido } = pixData;
  const navigation = useScreenNavigation();
  const [isCopied, setIsCopied] = useState(false);

  useEffect(() => {
    if (!isCopied) return;
    const timer = setTimeout(navigation.goBack, LEAVES_AFTER);
    return () => clearTimeout(timer);
  }, [isCopied]);

  const copy = async () => {
    await clipboard.setString(chavePagamento);
    setIsCopied(true);
    alerts.tell('Código pix copiado');
  };

  return (
    <PageWrapper barTitle="Pagamento com o PIX" chevronDirection="down" scrollable contentStyle={styles.content}>
      <Text look="title" style={styles.centred}>
        Agora é hora de fazer o PIX
      </Text>
      <Text style={styles.centred}>
        Aqui está o seu<Text face="montserratBold"> PIX copia e cola</Text>
      </Text>
      <Text look="name" size="sizeTitle01" style={styles.centred}>
        Valor: {moneyLabel(valorTotalPedido)}
      </Text>
      <View style={styles.frame}>
        <ScrollView horizontal contentContainerStyle={styles.code}>
          <Text selectable numberOfLines={1}>
            {chavePagamento}
          </Text>
        </ScrollView>
      </View>
      <Touchable onPress={copy} disabled={!chavePagamento} style={styles.copy}>
        <Icon
          name={isCopied ? 'check' : 'content-copy'}
          size={normalizeWidPx(20)}
          color={isCopied ? colors.success20 : colors.newBrand}
        />
        <Text face="montserratBold" color={isCopied ? 'success20' : 'newBrand'}>
          {isCopied ? 'COPIADO' : 'COPIAR CÓDIGO'}
        </Text>
      </Touchable>
      <View style={styles.divider} />
      <Text look="section">Instruções</Text>
      {INSTRUCTIONS.map((instruction, index) => (
        <NumberedStep key={instruction} number={index + 1}>
          {instruction}
        </NumberedStep>
      ))}
      <Text look="small" style={styles.note}>
        OBS: O pagamento é confirmado na hora e o status do seu pedido mudará assim que for confirmado.💜
      </Text>
    </PageWrapper>
  );
}

const styles = StyleSheet.create({
  content: { padding: PAGE_EDGE, gap: normalizeWidPx(12) },
  centred: { textAlign: 'center' },
  frame: {
    marginTop: normalizeWidPx(8),
    paddingHorizontal: normalizeWidPx(16),
    borderWidth: 1,
    borderColor: colors.defaultGray10,
    borderRadius: normalizeWidPx(12),
  },
  code: { minHeight: normalizeWidPx(48), alignItems: 'center' },
  copy: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(8),
    minHeight: touchHeight(48),
  },
  divider: { height: 1, marginVertical: normalizeWidPx(4), backgroundColor: colors.defaultGray10 },
  note: { marginTop: normalizeWidPx(8) },
});
