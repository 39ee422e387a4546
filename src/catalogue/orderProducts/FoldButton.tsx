import { StyleSheet } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';

type FoldButtonProps = { isFolded: boolean; onPress: () => void };

/** Below the lines of a cart or an order that are too many to be seen at once. */
export const FoldButton = ({ isFolded, onPress }: FoldButtonProps) => (
  <Touchable aria-expanded={!isFolded} onPress={onPress} style={styles.row}>
    <Text look="label">{isFolded ? 'Ver mais' : 'Ver menos'}</Text>
    <Icon name={isFolded ? 'expand-more' : 'expand-less'} size={normalizeWidPx(20)} color={colors.defaultGray70} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(4),
    minHeight: 44,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.defaultGray90,
  },
});
