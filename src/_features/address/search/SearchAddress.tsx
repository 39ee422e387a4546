import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, type TextInputInstance, View } from 'react-native';
import { ButtonIcon, Icon, Text, TextField } from '@/_components';
import { CARD_SHADOW, colors, normalizeWidPx, tipografy, touchHeight } from '@/config/theme';
import { AnalyticsAdapter } from '@/services/analytics';
import { useDebounce } from '@/services/hooks';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import { ADDRESSES_STACK_ROUTES } from '@/services/navigation/routes';
import { maskPostalCode } from '../helpers/addressTexts';
import { useGetAddressPredictions } from '../queries/maps';
import { NewAddressPage } from './NewAddressPage';
import { Predictions } from './Predictions';

export function SearchAddress() {
  const navigation = useScreenNavigation();
  const params = useRouteParams(ADDRESSES_STACK_ROUTES.SEARCH_ADDRESS);

  useEffect(() => AnalyticsAdapter.registerScreenView('SearchAddressScreen'), []);

  const handlePredictionClick = (placeId: string) =>
    navigation.navigate(ADDRESSES_STACK_ROUTES.ADDRESS_FORM, { placeId, ...params });

  return (
    <NewAddressPage>
      <Text look="name" accessibilityRole="header">
        Digite o endereço para entrega
      </Text>
      <SearchAddressInput autoFocus onPredictionClick={handlePredictionClick} />
    </NewAddressPage>
  );
}

type SearchAddressInputProps = { autoFocus: boolean; onPredictionClick: (placeId: string) => void };

const isSearchable = (text: string) => text.length > 3;

function SearchAddressInput({ autoFocus, onPredictionClick }: SearchAddressInputProps) {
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
    // A person who clears the field wants to type on.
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

const FIELD_HEIGHT = touchHeight(44);

const OPEN_HEIGHT = normalizeWidPx(300);

/** Lets the list under the field grow and shrink; folded away, it holds nothing that could be pressed. */
function useFold() {
  const [maxHeight] = useState(() => new Animated.Value(0));
  const [isFolded, setIsFolded] = useState(true);

  const moveTo = (height: number) => {
    if (height > 0) setIsFolded(false);
    Animated.timing(maxHeight, {
      toValue: height,
      duration: 750,
      easing: Easing.bezier(0.25, 0.1, 0.25, 1),
      useNativeDriver: false,
    }).start(({ finished }) => finished && height === 0 && setIsFolded(true));
  };

  const opacity = maxHeight.interpolate({
    inputRange: [0, OPEN_HEIGHT / 3],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });
  return { isFolded, style: { maxHeight, opacity }, unfold: () => moveTo(OPEN_HEIGHT), fold: () => moveTo(0) };
}

const styles = StyleSheet.create({
  box: {
    borderWidth: 1,
    borderColor: colors.lightGrayToBorder,
    borderRadius: normalizeWidPx(8),
    backgroundColor: colors.white,
    boxShadow: CARD_SHADOW,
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
