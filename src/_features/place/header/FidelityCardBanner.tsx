import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { moneyLabel } from '@/helpers';
import { Circle, Path, Rect, Svg } from '@/platform/drawing';
import type { Reais } from '@/records';
import { navigate } from '@/services/navigation';
import { ROOT_ROUTES, Routes } from '@/services/navigation/routes';

type FidelityCardBannerProps = { qtOrdersToReward: number; rewardValue: Reais; style?: StyleProp<ViewStyle> };

const openFidelityCards = () => navigate(ROOT_ROUTES.MAIN, { screen: Routes.fidelityCardList });

/** What a place promises to people who keep buying there. */
export const FidelityCardBanner = ({ qtOrdersToReward, rewardValue, style }: FidelityCardBannerProps) => (
  <Touchable onPress={openFidelityCards} style={[styles.panel, style]}>
    <View style={styles.texts}>
      <Text look="title" color="newBrandYellow">
        Cartão Fidelidade
      </Text>
      <Text color="white">
        Compre {qtOrdersToReward} vezes{'\n'}e ganhe {moneyLabel(rewardValue)}
      </Text>
      <Text look="label" color="newBrandYellow">
        Saiba mais
      </Text>
    </View>
    <StampCard />
  </Touchable>
);

/** A card with four of its six stamps. */
const StampCard = () => (
  <Svg width={150} height={112} viewBox="0 0 150 112" style={styles.drawing}>
    <Rect x={26} y={22} width={118} height={72} rx={10} fill={colors.newBrandDarkLight} transform="rotate(-8 85 58)" />
    <Rect x={20} y={20} width={118} height={72} rx={10} fill={colors.white} transform="rotate(-3 79 56)" />
    {[0, 1, 2, 3, 4, 5].map((stamp) => {
      const x = 44 + (stamp % 3) * 35;
      const y = 41 + Math.floor(stamp / 3) * 31 - (stamp % 3) * 2;
      return stamp < 4 ? (
        <Path key={stamp} d={heartAt(x, y)} fill={colors.newBrandRed} />
      ) : (
        <Circle
          key={stamp}
          cx={x}
          cy={y}
          r={10}
          fill="none"
          stroke={colors.lightPurple}
          strokeDasharray="4 3"
          strokeWidth={2}
        />
      );
    })}
  </Svg>
);

const heartAt = (x: number, y: number) =>
  `M${x} ${y + 11}C${x - 20} ${y - 1} ${x - 9} ${y - 16} ${x} ${y - 5}C${x + 9} ${y - 16} ${x + 20} ${y - 1} ${x} ${y + 11}Z`;

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: normalizeWidPx(112),
    borderRadius: normalizeWidPx(18),
    backgroundColor: colors.brand20,
  },
  texts: {
    flexShrink: 1,
    gap: normalizeWidPx(6),
    paddingVertical: normalizeWidPx(12),
    paddingLeft: normalizeWidPx(16),
  },
  drawing: { marginRight: -10 },
});
