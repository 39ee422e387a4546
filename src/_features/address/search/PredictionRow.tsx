import { StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { removeBrasilName } from '@/helpers';
import type { AddressPrediction } from '@/records';

type PredictionRowProps = { prediction: AddressPrediction; onPress: () => void };

export function PredictionRow({ prediction: { structured_formatting }, onPress }: PredictionRowProps) {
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

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    minHeight: Math.max(44, normalizeWidPx(56)),
    paddingVertical: normalizeWidPx(8),
    paddingHorizontal: normalizeWidPx(12),
    borderTopWidth: 1,
    borderTopColor: colors.lightGrayToBorder,
  },
  texts: { flex: 1, gap: normalizeWidPx(2) },
});
