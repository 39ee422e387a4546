import { useState } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { Button, DialogWarning, PageWrapper, Text, TextField } from '@/_components';
import { colors, normalizeWidPx, PAGE_EDGE, tipografy } from '@/config/theme';
import { checkIfIphoneModelIsIphoneXOrGreater } from '@/helpers/iphoneModel';
import { useScreenNavigation } from '@/services/navigation';
import { ResultPage } from './ResultPage';
import { typedAmount } from './typedAmount';
import { useTestCharge } from './useTestCharge';

/** On an iPhone the screen is a sheet, which begins below the top of the window. */
const KEYBOARD_OFFSET = 100;

/** A new card is confirmed by the amount that it was charged on trial, which only its owner can look up. */
export function ValidateCardRegistration() {
  const navigation = useScreenNavigation();
  const [{ amount, canSend }, setTyped] = useState({ amount: '', canSend: false });
  const { submit, isSending, wasRefused, isLimitReached, fail, outcome } = useTestCharge();

  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={checkIfIphoneModelIsIphoneXOrGreater() ? KEYBOARD_OFFSET : 0}
      style={styles.page}
    >
      <PageWrapper barTitle="Confirmar cartão" chevronDirection="left">
        <ScrollView style={styles.page} contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
          <Text look="title" style={styles.centred}>
            Qual foi o valor?
          </Text>
          <Text style={styles.centred}>
            Abra o app do seu cartão e verifique qual foi o valor transacionado entre R$ 1,00 e R$ 4,00 e informe
            abaixo.
          </Text>
          <Text look="small" style={styles.centred}>
            Nós fizemos uma transação que será estornada após 5 minutos, essa informação é necessária para sua segurança
            😄.
          </Text>
          <View style={styles.amount}>
            <Text size="sizeMiddleBig">R$</Text>
            <TextField
              aria-label="Valor da transação"
              isFilledFromRight
              placeholder="0,00"
              placeholderTextColor={colors.defaultGray20}
              keyboardType="numeric"
              value={amount}
              onChangeText={(text) => setTyped((before) => typedAmount(text) ?? before)}
              style={styles.input}
            />
          </View>
          {wasRefused && (
            <View accessibilityLiveRegion="polite">
              <Text face="montserratSemiBold" color="newBrandRed" style={styles.centred}>
                O valor inserido está incorreto
              </Text>
              <Text style={styles.centred}>Você tem mais uma tentativa</Text>
            </View>
          )}
        </ScrollView>
        <View style={styles.buttons}>
          <Button textOne="prosseguir" disabled={!canSend} loading={isSending} onPress={() => submit(amount)} />
          <Button colorScheme="white" textOne="cancelar" onPress={navigation.goBack} />
        </View>
        <DialogWarning
          visible={isLimitReached}
          position="center"
          handleClose={fail}
          title="Ops!"
          description="O limite de tentativas foi atingido. Por favor, tente mais tarde!"
          primaryButton={{ textOne: 'entendi', onPress: fail }}
        />
        <ResultPage outcome={outcome} />
      </PageWrapper>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: PAGE_EDGE, gap: normalizeWidPx(16) },
  centred: { textAlign: 'center' },
  amount: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    width: normalizeWidPx(180),
    height: normalizeWidPx(56),
    marginVertical: normalizeWidPx(8),
    paddingHorizontal: normalizeWidPx(20),
    borderWidth: 1,
    borderColor: colors.defaultGray10,
    borderRadius: normalizeWidPx(28),
  },
  input: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    textAlign: 'right',
    color: colors.newBrand,
    fontFamily: tipografy.fontFamilies.montserratBold,
    fontSize: tipografy.sizeBig,
  },
  buttons: { padding: PAGE_EDGE, paddingTop: normalizeWidPx(8), gap: normalizeWidPx(8) },
});
