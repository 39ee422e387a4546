import { StyleSheet, View } from 'react-native';
import { Button, Skeleton, Text } from '@/_components';
import { normalizeWidPx } from '@/config/theme';

type ListStateProps = { isLoading: boolean; hasFailed: boolean; onRetry: () => void };

/** Where the saved addresses will be, or why they are not there. A person without any sees nothing. */
export function ListState({ isLoading, hasFailed, onRetry }: ListStateProps) {
  if (isLoading) {
    return (
      <View aria-label="Carregando seus endereços" aria-busy style={styles.cards}>
        <Skeleton height={normalizeWidPx(84)} borderRadius={normalizeWidPx(12)} />
        <Skeleton height={normalizeWidPx(84)} borderRadius={normalizeWidPx(12)} />
      </View>
    );
  }
  if (!hasFailed) return null;
  return (
    <View style={styles.failure}>
      <Text style={styles.explanation}>Não conseguimos carregar seus endereços salvos.</Text>
      <Button colorScheme="transparentPurple" textOne="tentar de novo" onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { gap: normalizeWidPx(8), marginHorizontal: normalizeWidPx(16) },
  failure: { alignItems: 'center', gap: normalizeWidPx(4), padding: normalizeWidPx(24) },
  explanation: {
    textAlign: 'center',
  },
});
