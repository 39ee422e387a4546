import { useRef, useState } from 'react';
import { Animated, StyleSheet, type TextInputInstance, View } from 'react-native';
import { ButtonIcon, Icon } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { TextField } from '@/legacy-components/TextField';
import { useDebounce } from '@/services/hooks';
import { maskPostalCode } from '../helpers/addressTexts';
import { useGetAddressPredictions } from '../queries/maps';
import { Predictions } from './Predictions';
import { useFold } from './useFold';

type SearchAddressInputProps = { autoFocus: boolean; onPredictionClick: (placeId: string) => void };

const isSearchable = (text: string) => text.length > 3;

export function SearchAddressInput({ autoFocus, onPredictionClick }: SearchAddressInputProps) {
  const field = useRef<TextInputInstance>(null);
  const [text, setText] = useState('');
  const [isOpen, setIsOpen] = useState(autoFocus);
  const [settledText, isWaiting] = useDebounce(text, 500);
  const { isFolded, style: foldStyle, unfold, fold } = useFold();
  const { data, isFetching, isError, refetch } = useGetAddressPredictions(
    { address: settledText },
    { enabled: isOpen && isSearchable(settledText), retry: false },
  );

  const handleChangeSearchAddress = (typed: string) => {
    if (isSearchable(typed)) unfold();
    else fold();
    setIsOpen(true);
    setText(/^\d{8}$/.test(typed) ? maskPostalCode(typed) : typed);
  };
  const openOptionsList = () => setIsOpen(true);
  const closeOptionsList = () => {
    // Whoever clears the field types on.
    field.current?.focus();
    setIsOpen(false);
    fold();
    setText('');
  };

  return (
    <View style={styles.box}>
      <View style={styles.field}>
        <Icon name="search" size={normalizeWidPx(22)} color={colors.newBrand} />
        <TextField
          ref={field}
          accessibilityLabel="Qual o endereço?"
          autoFocus={autoFocus}
          placeholder="Qual o endereço?"
          placeholderTextColor={colors.defaultGray70}
          value={text}
          onBlur={() => text === '' && setIsOpen(false)}
          onChangeText={handleChangeSearchAddress}
          onFocus={openOptionsList}
          style={styles.input}
        />
        {isOpen && (
          <ButtonIcon
            aria-label="Limpar busca"
            icon="close"
            iconSize={normalizeWidPx(20)}
            iconColor={colors.defaultGray70}
            onPress={closeOptionsList}
            style={styles.close}
          />
        )}
      </View>
      <Animated.View style={[styles.list, foldStyle]}>
        {!isFolded && (
          <Predictions
            predictions={data?.predictions}
            isLoading={isSearchable(text) && (isFetching || isWaiting)}
            isSearchable={isSearchable(text)}
            onPredictionClick={onPredictionClick}
            onRetry={isError ? refetch : undefined}
          />
        )}
      </Animated.View>
    </View>
  );
}

const FIELD_HEIGHT = Math.max(44, normalizeWidPx(44));

const styles = StyleSheet.create({
  box: {
    borderWidth: 1,
    borderColor: colors.lightGrayToBorder,
    borderRadius: normalizeWidPx(8),
    backgroundColor: colors.white,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.08)',
  },
  field: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(8), paddingLeft: normalizeWidPx(12) },
  input: {
    flex: 1,
    minWidth: 0,
    height: FIELD_HEIGHT,
    color: colors.defaultGray50,
    fontFamily: tipografy.fontFamilies.montserratRegular,
    fontSize: tipografy.sizeSubTitle,
  },
  close: { alignItems: 'center', justifyContent: 'center', width: FIELD_HEIGHT, height: FIELD_HEIGHT },
  list: { overflow: 'hidden' },
});
