import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Glyph } from '@/config/glyphs';
import { colors, WIDTH_SCREEN_PERCENT } from '@/config/theme';
import {
  AvaliacaoNota,
  BackButton,
  ButtonBlock,
  ButtonMain,
  ButtonTransparent,
  InputLine,
  NavigationBarComponent,
  NavigationButton,
  RoundedNumbersEvaluation,
} from '@/legacy-components';
import { Text } from '../text';
import { State } from './State';

const styles = StyleSheet.create({
  section: { gap: 16 },
  wide: { gap: 16, marginHorizontal: -16 },
});

function doNothing() {}

function CardForm() {
  const [number, setNumber] = useState('');
  return (
    <View>
      <InputLine
        label="Número do cartão"
        placeholder="0000 0000 0000 0000"
        keyboardType="numeric"
        value={number}
        onChangeText={setNumber}
      />
      <InputLine label="Nome impresso" value="MARINA SOUZA" />
      <InputLine label="CVV" value="12" errorMessage="Código inválido" width={WIDTH_SCREEN_PERCENT(30)} />
      <InputLine label="CPF" value="123.456.789-09" editable={false} />
    </View>
  );
}

export const legacy = {
  legacyBars: () => (
    <View style={styles.wide}>
      <NavigationBarComponent
        title="Meus pedidos"
        left={<BackButton onPress={doNothing} />}
        right={<NavigationButton name="refresh" aria-label="Atualizar" onPress={doNothing} />}
      />
      <NavigationBarComponent
        title="Restaurante e Pizzaria da Dona Maria do Carmo"
        left={<BackButton onPress={doNothing} />}
      />
      <NavigationBarComponent title="Só o título" />
    </View>
  ),
  legacyButtons: () => (
    <View style={styles.section}>
      <ButtonMain textFirst="ir para" textEnd="a loja" />
      <ButtonMain firstStrong textFirst="atualizar" textEnd="o app" />
      <ButtonMain secundary textFirst="recarregar" />
      <ButtonMain secundary noBorder strong textFirst="agora" textEnd="não" />
      <ButtonMain disabled textFirst="finalizar" textEnd="pedido" />
      <ButtonMain loading textFirst="finalizar" textEnd="pedido" />
      <ButtonTransparent text="Enviar outra sugestão" />
      <ButtonTransparent text="Voltar" textAlign="center" />
      <ButtonTransparent>
        <Glyph name="delete" size={20} color={colors.newBrandRed} />
        <Text size="sizeBody">Esvaziar carrinho</Text>
      </ButtonTransparent>
      <ButtonBlock text="Sair" />
      <ButtonBlock text="Realizar Login" backgroundColor={colors.success20} />
    </View>
  ),
  legacyInputLine: () => <CardForm />,
  legacyDisplays: () => (
    <View style={styles.section}>
      <State name="nota curta">
        <AvaliacaoNota minimal nota={4.5} />
      </State>
      <State name="nota em linha">
        <AvaliacaoNota isHorizontal nota={4.5} />
      </State>
      <State name="nota grande">
        <AvaliacaoNota big nota={3} />
      </State>
      <State name="sem nota">
        <AvaliacaoNota minimal />
      </State>
      <Text size="sizeBody">De 0 a 10, quanto você recomenda?</Text>
      <RoundedNumbersEvaluation numberScale={[0, 10]} onPress={doNothing} />
    </View>
  ),
};
