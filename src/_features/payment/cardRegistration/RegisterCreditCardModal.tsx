import { useState } from 'react';
import { Platform, ScrollView, StyleSheet, type TextInputProps, View } from 'react-native';
import { Button, DialogWarning, Icon, KeyboardFrame, Loader, PageWrapper, Text, Touchable } from '@/_components';
import { CreditCardSVG } from '@/_components/svg';
import { colors, normalizeWidPx, PAGE_EDGE, touchHeight, WIDTH_SCREEN_PERCENT } from '@/config/theme';
import { InputLine } from '@/legacy-components';
import { keyboard } from '@/platform/keyboard';
import { useScreenNavigation } from '@/services/navigation';
import { AcceptedCards } from './AcceptedCards';
import { type CardField, EMPTY_CARD, firstFault, typeInto } from './cardForm';
import { useSaveCard } from './useSaveCard';

/** A new card for paying in the app. What is typed here goes to the company that keeps cards, and stays nowhere else. */
export function RegisterCreditCardModal() {
  const navigation = useScreenNavigation();
  const [card, setCard] = useState(EMPTY_CARD);
  const [help, setHelp] = useState<'cvv' | 'brands'>();
  const { saveCreditCard, isSaving } = useSaveCard();
  const closeHelp = () => setHelp(undefined);

  const submit = () => {
    const fault = firstFault(card);
    if (fault) {
      setCard({ ...card, faults: { ...card.faults, [fault]: true } });
      return;
    }
    keyboard.dismiss();
    saveCreditCard(card);
  };

  const field = (name: CardField, fault = '') => ({
    value: card[name],
    onChangeText: (text: string) => setCard((typed) => typeInto(typed, name, text)),
    errorMessage: card.faults[name] ? fault : '',
    editable: !isSaving,
  });

  return (
    // An iPhone's scroll view makes room for the keyboard by itself.
    <KeyboardFrame enabled={Platform.OS !== 'ios'} style={styles.page}>
      <PageWrapper barTitle="Adicionar novo cartão" chevronDirection="left">
        <ScrollView
          automaticallyAdjustKeyboardInsets
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.content}
        >
          <Touchable onPress={() => setHelp('brands')} style={styles.link}>
            <Text face="montserratSemiBold" color="newBrand">
              Cartões de crédito aceitos
            </Text>
            <Icon name="info-outline" size={normalizeWidPx(20)} color={colors.newBrand} />
          </Touchable>
          <Text look="small" style={styles.centred}>
            Iremos transacionar um valor de R$ 1.00 a R$ 4.00 para validar seu cartão, logo depois, a quantia será
            estornada.
          </Text>
          <CreditCardSVG style={styles.picture} />
          <InputLine
            label="Número do cartão"
            placeholder="0000 0000 0000 0000"
            maxLength={card.numberLimit}
            {...SECRET}
            {...field('number', 'Cartão inválido')}
          />
          <InputLine
            label="Nome impresso no cartão"
            placeholder="MARIA S OLIVEIRA"
            autoCapitalize="characters"
            autoCorrect={false}
            {...field('nomeTitular', 'Nome inválido')}
          />
          <View style={styles.row}>
            <View>
              <InputLine
                label="CVV"
                placeholder="000"
                width={WIDTH_SCREEN_PERCENT(30)}
                maxLength={card.cvvLength}
                {...SECRET}
                {...field('cvv', 'Código de segurança inválido')}
              />
              <Touchable hitSlop={10} onPress={() => setHelp('cvv')} style={styles.link}>
                <Text look="small" color="newBrand">
                  Saiba mais
                </Text>
                <Icon name="info-outline" size={normalizeWidPx(14)} color={colors.newBrand} />
              </Touchable>
            </View>
            <InputLine
              label="Validade"
              placeholder="MM/YY"
              width={WIDTH_SCREEN_PERCENT(50)}
              keyboardType="numeric"
              maxLength={5}
              {...field('validade', 'Data inválida')}
            />
          </View>
          <InputLine
            label="CPF"
            placeholder="000.000.000-00"
            keyboardType="numeric"
            maxLength={14}
            {...field('cpf', 'CPF inválido')}
          />
          <InputLine label="Apelido cartão" placeholder="Cartão pessoal" maxLength={30} {...field('nickname')} />
          <View style={styles.buttons}>
            {isSaving ? (
              <Loader />
            ) : (
              <>
                <Button textOne="prosseguir" onPress={submit} />
                <Button colorScheme="white" textOne="cancelar" onPress={navigation.goBack} />
              </>
            )}
          </View>
        </ScrollView>
        <DialogWarning
          visible={help === 'cvv'}
          handleClose={closeHelp}
          svg={<CreditCardSVG />}
          title="CVV"
          description={
            <Text>
              O CVV é um código de segurança de <Text face="montserratBold">3 ou 4 dígitos</Text> que pode ser
              encontrado impresso no <Text face="montserratBold">verso do seu cartão</Text>
            </Text>
          }
          primaryButton={{ textOne: 'fechar', onPress: closeHelp }}
        />
        <AcceptedCards visible={help === 'brands'} onClose={closeHelp} />
      </PageWrapper>
    </KeyboardFrame>
  );
}

/** Keeps the phone's keyboard and the browser from remembering what is typed. */
const SECRET: TextInputProps = { keyboardType: 'numeric', autoComplete: 'off', autoCorrect: false };

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingHorizontal: PAGE_EDGE, paddingBottom: normalizeWidPx(32) },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: normalizeWidPx(6),
    minHeight: touchHeight(44),
  },
  centred: { textAlign: 'center' },
  picture: { alignSelf: 'center', marginVertical: normalizeWidPx(12) },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  buttons: { minHeight: normalizeWidPx(112), marginTop: normalizeWidPx(20), gap: normalizeWidPx(8) },
});
