import { ScrollView, StyleSheet } from 'react-native';
import { Loader } from '@/_components';
import { normalizeWidPx } from '@/config/theme';
import type { AddressPrediction } from '@/records';
import { NothingFound } from './NothingFound';
import { PredictionRow } from './PredictionRow';

type PredictionsProps = {
  predictions: AddressPrediction[] | undefined;
  isLoading: boolean;
  /** Too short a text finds nothing, and nobody expected it to. */
  isSearchable: boolean;
  onPredictionClick: (placeId: string) => void;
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
    // The keyboard would cover the last ones.
    <ScrollView nestedScrollEnabled keyboardDismissMode="on-drag" keyboardShouldPersistTaps="handled">
      {predictions.map((prediction) => (
        <PredictionRow
          key={prediction.id ?? prediction.place_id}
          prediction={prediction}
          onPress={() => onPredictionClick(prediction.place_id)}
        />
      ))}
      {predictions.length === 0 && isSearchable && <NothingFound onRetry={onRetry} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ loader: { minHeight: normalizeWidPx(120) } });
