/*
 * Lets a person complete an address and hands the finished one on. The known address and its city
 * fill the form values, which the fields show and change through onFieldChange. On submit the
 * values are checked first, then located together with the city, and onSaveAddress goes to the
 * hook that does the locating. Without a loaded city nothing can be located, so the same button
 * then asks for the city again.
 */
import { useEffect, useRef } from 'react';
import { Platform, ScrollView, StyleSheet, type TextInputInstance, View } from 'react-native';
import { Button, InputLine, KeyboardFrame, ReloadLine, Text } from '@/_components';
import { normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { keyboard } from '@/platform/keyboard';
import type { DeliveryAddress } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { maskPostalCode, normalizeAddressNumber, titleCase } from '../helpers/addressTexts';
import { hasWholePostalCode, type KnownAddress } from './addressRules';
import { AddressSummary, PlaceTypeChoice, WithoutNumberBox } from './formBlocks';
import { NeighborhoodSelect } from './NeighborhoodSelect';
import { useAddressLocation, useFormValues } from './useAddressForm';
import { useCity } from './useCity';

/**
 * The form never calls onSaveAddress itself: it passes it to useAddressLocation.
 */
type AddressFormProps = { address: KnownAddress; onSaveAddress: (address: DeliveryAddress) => void };

/**
 * The neighbourhood is a free text field only once the city is loaded and lists no neighbourhoods.
 * While the city is loading or has failed, city is undefined and the select stands there with an
 * empty list. The postal code can be edited only if the address came without a whole one; it is
 * masked both when shown and when stored.
 */
export function AddressForm({ address, onSaveAddress }: AddressFormProps) {
  // One retry serves both the reload line under the neighbourhood and a submit without a city.
  const { city, isLoading: isCityLoading, hasFailed: hasCityFailed, retry } = useCity(address, { isAskedAnew: false });
  // The city is passed in along with the address, and is still undefined on renders before it has
  // loaded.
  const { values, errors, onFieldChange, toggleIsWithoutNumber, check } = useFormValues(address, city);
  const { locate, isLocating } = useAddressLocation(address, onSaveAddress);
  // Until the city is loaded, the address's own municipio stands in for it, so the summary need
  // not wait. Submitting uses city alone, never this value.
  const municipio = city ?? address.municipio;

  // These refs let the keyboard's next key walk through the fields: postal code, number,
  // complement, reference point. With the "Sem número" box ticked the number can't be edited, so
  // the postal code leads straight to the complement. The fields on this path set blurOnSubmit to
  // false, so that the keyboard stays up between them.
  const numberInput = useRef<TextInputInstance>(null);
  const complementInput = useRef<TextInputInstance>(null);
  const referenceInput = useRef<TextInputInstance>(null);

  useEffect(() => AnalyticsAdapter.registerScreenView('EntregarOndeEnderecoScreen'), []);

  // Runs from the button and from the done key of the last field, so its guards must hold for both
  // and can't rest on the button's loading state.
  const onSubmitAddress = () => {
    // The result is falsy when the values can't be submitted; otherwise it is what gets located.
    const filled = check();
    // A second submit while the first is still locating ends here, so one address isn't located
    // twice at the same time.
    if (!filled || isLocating) return;
    keyboard.dismiss();
    // When the city is missing, this press only loads it. Nothing is submitted afterwards by
    // itself, so the person has to press again.
    if (city) locate(filled, city);
    else retry();
  };

  // The address's municipio is renamed here because the name is already taken above by the value
  // that prefers the loaded city.
  const { logradouro, bairro, cep, municipio: known } = address;
  // Judges the address as it arrived, not what is typed, so the summary doesn't come and go during
  // editing. An address with an empty cep gives false, and shows no summary even after a postal
  // code is typed. The summary's text does follow the typed values.
  const arrivedWhole = [logradouro, bairro, cep, known?.nome, known?.uf].every(Boolean);
  // A ticked box makes the number optional, so an error that errors may still hold for it is
  // hidden.
  const numberError = values.isWithoutNumber ? undefined : errors.addressNumber;
  // The number's error is replaced before counting. If it is the only one and the box is ticked,
  // all entries are empty and the warning above the button stays away.
  const hasErrors = Object.values({ ...errors, addressNumber: numberError }).some(Boolean);

  // While locating, the fields take no touches, so the values on the screen stay those that were
  // submitted.
  return (
    // An iPhone's scroll view makes room for the keyboard by itself.
    <KeyboardFrame enabled={Platform.OS !== 'ios'} style={styles.page}>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        {arrivedWhole && municipio && <AddressSummary values={values} municipio={municipio} />}
        <View pointerEvents={isLocating ? 'none' : 'auto'} style={styles.fields}>
          <InputLine
            autoFocus
            label="Endereço *"
            errorMessage={errors.street}
            maxLength={500}
            clearButtonMode="while-editing"
            value={values.street}
            onChangeText={(street) => onFieldChange('street', street)}
          />
          <View style={styles.row}>
            <View style={styles.wide}>
              {city && !city.bairros?.length ? (
                <InputLine
                  label="Bairro *"
                  errorMessage={errors.neighborhood}
                  maxLength={100}
                  clearButtonMode="while-editing"
                  value={values.neighborhood}
                  onChangeText={(neighborhood) => onFieldChange('neighborhood', neighborhood)}
                />
              ) : (
                <NeighborhoodSelect
                  label="Bairro *"
                  errorMessage={errors.neighborhood}
                  isLoading={isCityLoading}
                  options={(city?.bairros ?? []).map((name) => ({ key: name, label: titleCase(name), value: name }))}
                  value={values.neighborhood}
                  onChange={(neighborhood) => onFieldChange('neighborhood', neighborhood)}
                />
              )}
            </View>
            <View style={styles.narrow}>
              <InputLine
                label="CEP *"
                errorMessage={errors.postalCode}
                maxLength={10}
                clearButtonMode="while-editing"
                keyboardType="numeric"
                returnKeyType="next"
                blurOnSubmit={false}
                editable={!hasWholePostalCode(address)}
                value={maskPostalCode(values.postalCode)}
                onChangeText={(postalCode) => onFieldChange('postalCode', maskPostalCode(postalCode))}
                onSubmitEditing={() => (values.isWithoutNumber ? complementInput : numberInput).current?.focus()}
              />
            </View>
          </View>
          {hasCityFailed && <ReloadLine text="Não foi possível carregar os bairros da cidade." onReload={retry} />}
          <View style={styles.row}>
            <View style={[styles.narrow, styles.number]}>
              <InputLine
                ref={numberInput}
                label="Número *"
                errorMessage={numberError}
                maxLength={20}
                clearButtonMode="while-editing"
                returnKeyType="next"
                blurOnSubmit={false}
                editable={!values.isWithoutNumber}
                value={values.addressNumber}
                onChangeText={(number) => onFieldChange('addressNumber', normalizeAddressNumber(number))}
                onSubmitEditing={() => complementInput.current?.focus()}
              />
              <WithoutNumberBox isWithoutNumber={values.isWithoutNumber} onToggle={toggleIsWithoutNumber} />
            </View>
            <View style={styles.wide}>
              <InputLine
                ref={complementInput}
                label="Complemento"
                description="Apto / Bloco / Casa"
                maxLength={100}
                clearButtonMode="while-editing"
                returnKeyType="next"
                blurOnSubmit={false}
                value={values.complement}
                onChangeText={(complement) => onFieldChange('complement', complement)}
                onSubmitEditing={() => referenceInput.current?.focus()}
              />
            </View>
          </View>
          <InputLine
            ref={referenceInput}
            label="Ponto de referência *"
            containerStyle={styles.reference}
            description="Ajude o entregador adicionando um ponto de referência"
            errorMessage={errors.referencePoint}
            maxLength={300}
            clearButtonMode="while-editing"
            multiline
            blurOnSubmit
            value={values.referencePoint}
            onChangeText={(referencePoint) => onFieldChange('referencePoint', referencePoint)}
          />
          <PlaceTypeChoice
            value={values.placeAddressType}
            onChange={(placeAddressType) => onFieldChange('placeAddressType', placeAddressType)}
          />
          <InputLine
            label="Apelido para este endereço"
            maxLength={100}
            clearButtonMode="while-editing"
            returnKeyType="done"
            value={values.alias}
            onChangeText={(alias) => onFieldChange('alias', alias)}
            onSubmitEditing={onSubmitAddress}
          />
        </View>
        {hasErrors && (
          <Text look="label" color="newBrandRed" accessibilityLiveRegion="polite" style={styles.warning}>
            ops! você esqueceu de preencher campos obrigatórios
          </Text>
        )}
        <Button
          textOne="continuar"
          loading={isLocating || isCityLoading}
          onPress={onSubmitAddress}
          style={styles.button}
        />
      </ScrollView>
    </KeyboardFrame>
  );
}

/**
 * In a row, wide and narrow share the width 1.5 to 1 after the gap is taken off: of 350 points,
 * 210 go to the neighbourhood or the complement and 140 to the postal code or the number.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: PAGE_EDGE, paddingBottom: normalizeWidPx(80) },
  fields: { gap: normalizeWidPx(8) },
  row: { flexDirection: 'row', gap: normalizeWidPx(16) },
  wide: { flex: 1.5 },
  narrow: { flex: 1 },
  number: { gap: normalizeWidPx(6) },
  // The label of this field rises as the text grows by further lines.
  reference: { marginTop: normalizeWidPx(10) },
  warning: {
    textAlign: 'center',
  },
  button: { marginTop: normalizeWidPx(16) },
});
