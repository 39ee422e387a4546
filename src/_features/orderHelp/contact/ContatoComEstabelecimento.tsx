import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, PageWrapper, RadioButton, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx, PAGE_EDGE, touchHeight } from '@/config/theme';
import { alerts } from '@/platform/alerts';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { numberToCall } from '@/services/phoneCalls';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { phoneNumberAction } from '@/store/actions/systemActions';

const REASONS = [
  'Quero alterar meu pedido',
  'Quero alterar meu endereço',
  'Adicionar detalhes ao meu endereço',
  'Meu pedido está atrasado',
  'O meu pedido veio errado',
];

/** For an order that its place has not looked at yet: the person can only call, and says first what it is about. */
export function ContatoComEstabelecimento() {
  const { place } = useRouteParams(Routes.contatoComEstabelecimento);
  const navigation = useScreenNavigation();
  const dispatch = useAppDispatch();
  const [reason, setReason] = useState('');

  const callPlace = () => {
    if (!reason) return alerts.tell('Por favor, selecione o motivo do contato.');
    const number = numberToCall(place);
    if (!number) return;
    dispatch(phoneNumberAction(number));
    Requests.registraLigarParaPlace(place._id, 'MeuPedidoScreen', reason).catch(() => undefined);
    navigation.goBack();
  };

  const colour = reason ? 'brand20' : 'defaultGray20';
  return (
    <PageWrapper
      barTitle={`Falar com ${place.nomeExibicao}`}
      chevronDirection="down"
      scrollable
      contentStyle={styles.content}
    >
      <Text look="title" accessibilityRole="header" style={styles.title}>
        Qual o motivo do seu contato?
      </Text>
      <View accessibilityRole="radiogroup">
        {REASONS.map((label) => (
          <RadioButton
            key={label}
            label={label}
            checked={label === reason}
            onPress={() => setReason(label)}
            labelStyle={styles.label}
            style={styles.reason}
          />
        ))}
      </View>
      <Touchable aria-label="Ligar para o estabelecimento" onPress={callPlace} style={styles.call}>
        <Icon name="phone" size={normalizeWidPx(20)} color={colors[colour]} />
        <Text face="montserratSemiBold" color={colour}>
          Ligar para o estabelecimento
        </Text>
      </Touchable>
    </PageWrapper>
  );
}

const ROW_HEIGHT = touchHeight(52);

const styles = StyleSheet.create({
  content: { padding: PAGE_EDGE },
  title: { marginBottom: normalizeWidPx(12) },
  reason: {
    flexDirection: 'row-reverse',
    minHeight: ROW_HEIGHT,
    marginBottom: 0,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.defaultGray10,
  },
  label: { flex: 1, marginLeft: 0 },
  call: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(10),
    minHeight: ROW_HEIGHT,
    marginTop: normalizeWidPx(12),
  },
});
