import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, Skeleton, Text, Touchable } from '@/_components';
import { CARD_SHADOW, colors, normalizeWidPx, touchHeight } from '@/config/theme';

type BenefitCardProps = {
  icon: ReactNode;
  title: string;
  /** Missing while it loads. */
  text: ReactNode;
  onPress: () => void;
  disabled?: boolean;
  /** Something else about the order excludes the benefit. */
  isDimmed: boolean;
  /** The benefit goes into the order. */
  isHighlighted: boolean;
  /** A control of its own; without one the card leads on. */
  control?: ReactNode;
  testID: string;
};

/** A benefit that the person can use for this order. */
export function BenefitCard(props: BenefitCardProps) {
  const { icon, title, text, onPress, disabled, isDimmed, isHighlighted, control, testID } = props;
  return (
    <View testID={testID} style={[styles.card, isHighlighted && styles.highlighted]}>
      <Touchable disabled={disabled} onPress={onPress} style={styles.button}>
        <View testID={`${testID}-internal-container`} style={[styles.button, isDimmed && styles.dimmed]}>
          <View style={styles.circle}>{icon}</View>
          <View style={styles.texts}>
            <Text look="name" numberOfLines={1}>
              {title}
            </Text>
            {text === undefined ? (
              <Skeleton width="60%" height={normalizeWidPx(12)} style={styles.loading} />
            ) : (
              text && <Text look="small">{text}</Text>
            )}
          </View>
        </View>
        {!control && (
          <Icon
            name="chevron-right"
            size={normalizeWidPx(22)}
            color={isDimmed ? colors.defaultGray20 : colors.brand20}
          />
        )}
      </Touchable>
      {control}
    </View>
  );
}

export const RemoveBenefitButton = ({ onPress, ...touchable }: { onPress: () => void; 'aria-label'?: string }) => (
  <Touchable activeOpacity={0.7} onPress={onPress} style={styles.remove} {...touchable}>
    <Icon name="delete-outline" size={normalizeWidPx(18)} color={colors.newBrandRed} />
    <Text look="small" size="sizeMini" color="newBrandRed">
      Remover
    </Text>
  </Touchable>
);

const CIRCLE = normalizeWidPx(48);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: normalizeWidPx(14),
    padding: normalizeWidPx(10),
    borderWidth: 1,
    borderColor: colors.lightGrayToBorder,
    borderRadius: normalizeWidPx(10),
    backgroundColor: colors.white,
    boxShadow: CARD_SHADOW,
  },
  highlighted: { borderWidth: 2, borderColor: colors.brand20, padding: normalizeWidPx(10) - 1 },
  button: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(10) },
  dimmed: { opacity: 0.3 },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    backgroundColor: colors.brandLight,
  },
  texts: { flex: 1 },
  loading: { marginTop: normalizeWidPx(3) },
  remove: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: touchHeight(52),
    minHeight: 44,
  },
});
