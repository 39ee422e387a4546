import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon, Loader, ReloadLine, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx, touchHeight } from '@/config/theme';
import { removeBrasilName } from '@/helpers';
import { keyboard } from '@/platform/keyboard';
import type { AddressPrediction } from '@/records';

type PredictionsProps = {
  predictions: AddressPrediction[] | undefined;
  isLoading: boolean;
  /** The text is long enough to search for: a shorter one finds nothing, and that is not worth a word. */
  isSearchable: boolean;
  onPredictionClick: (placeId: string) => void;
  /** Given when the search itself failed. */
  onRetry?: () => void;
};

export function Predictions({
  predictions = [],
  isLoading,
  isSearchable,
  onPredictionClick,
  onRetry,
}: PredictionsProps) {
  if (isLoading) return <Loader style={styles.loader} />;
  return (
    // The keyboard covers the last predictions: dragging the list puts it away.
    <ScrollView nestedScrollEnabled {...keyboard.dismissOnDrag} keyboardShouldPersistTaps="handled">
      {predictions.map((prediction) => (
        <PredictionRow
          key={prediction.id ?? prediction.place_id}
          prediction={prediction}
          onPress={() => onPredictionClick(prediction.place_id)}
        />
      ))}
      {predictions.length === 0 && isSearchable && (
        <View accessibilityLiveRegion="polite" style={styles.area}>
          {onRetry ? <ReloadLine text="A busca não funcionou desta vez." onReload={onRetry} /> : <NothingFound />}
        </View>
      )}
    </ScrollView>
  );
}

type PredictionRowProps = { prediction: AddressPrediction; onPress: () => void };

function PredictionRow({ prediction: { structured_formatting }, onPress }: PredictionRowProps) {
  const primaryText = structured_formatting.main_text;
  const secondaryText = removeBrasilName(structured_formatting.secondary_text);
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <Icon name="place" size={normalizeWidPx(20)} color={colors.newBrand} />
      <View style={styles.texts}>
        <Text look="name" size="sizeBody" numberOfLines={2}>
          {primaryText}
        </Text>
        <Text size="sizeMini" numberOfLines={1}>
          {secondaryText}
        </Text>
      </View>
    </Touchable>
  );
}

const NothingFound = () => (
  <>
    <Icon name="location-off" size={normalizeWidPx(32)} color={colors.defaultGray20} />
    <Text look="name" face="montserratBold">
      Ei, cadê você?
    </Text>
    <Text size="sizeBody" style={styles.text}>
      Não encontramos nenhum endereço
    </Text>
    <Text look="label" color="newBrandLightPurple" style={styles.hint}>
      Tente o CEP, nome da rua ou o do local onde você está.
    </Text>
  </>
);

const styles = StyleSheet.create({
  loader: { minHeight: normalizeWidPx(120) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    minHeight: touchHeight(56),
    paddingVertical: normalizeWidPx(8),
    paddingHorizontal: normalizeWidPx(12),
    borderTopWidth: 1,
    borderTopColor: colors.lightGrayToBorder,
  },
  texts: { flex: 1, gap: normalizeWidPx(2) },
  area: { alignItems: 'center', gap: normalizeWidPx(6), padding: normalizeWidPx(20) },
  text: {
    textAlign: 'center',
  },
  hint: {
    textAlign: 'center',
  },
});
