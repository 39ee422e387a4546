import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import type { OrderProductLine } from '@/records';
import { OrderProduct } from './OrderProduct';

type OrderProductsProps<Line> = {
  lines: Line[];
  onPress?: (line: Line) => void;
  /** The person has removed the line, and the server has not confirmed that yet. */
  isLeaving?: (line: Line) => boolean;
};

const SHOWN_AT_FIRST = 10;

/** The lines of an order or of a cart; a long list is folded. */
export function OrderProducts<Line extends OrderProductLine>({ lines, onPress, isLeaving }: OrderProductsProps<Line>) {
  const isLong = lines.length > SHOWN_AT_FIRST;
  // Undefined while there is nothing to fold: the list is short, or was short and has grown while it was on show.
  const [isFolded, setIsFolded] = useState<boolean | undefined>(isLong || undefined);
  if (!isLong && isFolded !== undefined) setIsFolded(undefined);
  return (
    <>
      {(isFolded ? lines.slice(0, SHOWN_AT_FIRST) : lines).map((line) => (
        <OrderProduct
          key={line._id}
          product={line}
          onPress={onPress && (() => onPress(line))}
          style={isLeaving?.(line) && styles.leaving}
        />
      ))}
      {isFolded !== undefined && (
        <Touchable aria-expanded={!isFolded} onPress={() => setIsFolded(!isFolded)} style={styles.toggle}>
          <Text look="label">{isFolded ? 'Ver mais' : 'Ver menos'}</Text>
          <Icon
            name={isFolded ? 'expand-more' : 'expand-less'}
            size={normalizeWidPx(20)}
            color={colors.defaultGray70}
          />
        </Touchable>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  leaving: { opacity: 0.4 },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(4),
    minHeight: 44,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.defaultGray90,
  },
});
