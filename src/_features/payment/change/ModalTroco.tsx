import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ModalWindow, Text, TextField } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { moneyInputFormat, moneyLabel } from '@/helpers';
import { ButtonMain } from '@/legacy-components';
import type { Reais } from '@/records';
import { NO_AMOUNT, readChangeAmount } from './changeAmount';

type ModalTrocoProps = {
  visible: boolean;
  /** What the order costs: the cash may be just as much. */
  precoPedido: Reais;
  onClose: () => void;
  /** Told what the person pays with; 0 when no change is needed. */
  onResponse: (amount: Reais) => void;
};

/** Whether change has to be brought along, asked where an order in cash is about to be sent. */
export const ModalTroco = ({ visible, onClose, ...sheet }: ModalTrocoProps) => (
  <ModalWindow visible={visible} onBackdropPress={onClose} aria-label="Precisa de troco?">
    <View pointerEvents="box-none" style={styles.layer}>
      <Sheet {...sheet} />
    </View>
  </ModalWindow>
);

function Sheet({ precoPedido, onResponse }: Pick<ModalTrocoProps, 'precoPedido' | 'onResponse'>) {
  const [isAmountAsked, setIsAmountAsked] = useState(false);
  const [typed, setTyped] = useState(NO_AMOUNT);
  const [error, setError] = useState('');
  const field = useRef<TextInputInstance>(null);

  useEffect(() => {
    if (isAmountAsked) field.current?.focus();
  }, [isAmountAsked]);

  const submit = () => {
    const { amount, fault } = readChangeAmount(typed, precoPedido);
    if (fault === 'inferior') setError('O valor digitado é inferior ao valor do pedido.');
    else onResponse(amount);
  };

  const price = (
    <Text style={styles.centred}>
      O pedido deu <Text face="montserratBold">{moneyLabel(precoPedido)}</Text>
    </Text>
  );
  if (!isAmountAsked) {
    return (
      <SafeAreaView edges={['bottom']} style={styles.panel}>
        <Text look="title" accessibilityRole="header" style={styles.centred}>
          Precisa de troco?
        </Text>
        {price}
        <ButtonMain textEnd="sim" onPress={() => setIsAmountAsked(true)} />
        <ButtonMain secundary textEnd="não" onPress={() => onResponse(0)} />
      </SafeAreaView>
    );
  }
  return (
    <SafeAreaView edges={['bottom']} style={styles.panel}>
      {price}
      <Text look="title" accessibilityRole="header" style={styles.centred}>
        Troco pra quanto?
      </Text>
      <View style={styles.amount}>
        <Text size="sizeBig" color="brand20">
          R$
        </Text>
        <TextField
          ref={field}
          accessibilityLabel="Troco pra quanto?"
          isFilledFromRight
          keyboardType="number-pad"
          autoCorrect={false}
          value={typed}
          onChangeText={(text) => setTyped(moneyInputFormat(text))}
          style={styles.field}
        />
      </View>
      <Text look="small" color="newBrandRed" accessibilityLiveRegion="polite" style={styles.centred}>
        {error}
      </Text>
      <ButtonMain textEnd="confirmar" onPress={submit} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end' },
  panel: {
    gap: normalizeWidPx(14),
    padding: normalizeWidPx(24),
    borderTopLeftRadius: normalizeWidPx(24),
    borderTopRightRadius: normalizeWidPx(24),
    backgroundColor: colors.white,
  },
  centred: { textAlign: 'center' },
  amount: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    borderBottomWidth: 1,
    borderBottomColor: colors.defaultGray10,
  },
  field: {
    width: normalizeWidPx(150),
    minHeight: 44,
    textAlign: 'right',
    color: colors.defaultGray50,
    fontFamily: tipografy.fontFamilies.montserratBold,
    fontSize: tipografy.sizeExtraBig,
  },
});
