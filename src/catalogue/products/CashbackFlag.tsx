import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { colors, normalizeWidPx } from '@/config/theme';
import { useAppSelector } from '@/store';

type CashbackFlagProps = { size?: number; style?: StyleProp<ViewStyle> };

/** Marks what gives money back, for people to whom cashback is offered. Its owner says where it lies. */
export function CashbackFlag({ size = 35, style }: CashbackFlagProps) {
  const isOffered = useAppSelector(
    ({ auth, cashback }) => Boolean(cashback.isCashbackVisible) && auth.usuario?.cashbackAtivo === true,
  );
  if (!isOffered) return null;
  return (
    <View role="img" aria-label="Dá cashback" style={[styles.flag, style]}>
      <Svg width={normalizeWidPx(size)} height={normalizeWidPx(size)} viewBox="0 0 32 32">
        <Path
          d="m16 1.5 3.6 2.7 4.5-.1 1.3 4.3 3.7 2.6L27.6 15.3l1.5 4.2-3.7 2.6-1.3 4.3-4.5-.1L16 29l-3.6-2.7-4.5.1-1.3-4.3-3.7-2.6 1.5-4.2L2.9 11l3.7-2.6 1.3-4.3 4.5.1z"
          fill={colors.newBrandRed}
        />
        <Path
          d="M15 7.2h2v1.9c2 .3 3.3 1.5 3.5 3.3h-2.3c-.2-1-.9-1.5-2.2-1.5-1.3 0-2.1.5-2.1 1.4 0 .8.6 1.2 2.4 1.6 3 .6 4.4 1.6 4.4 3.7 0 2-1.4 3.3-3.7 3.7v2h-2v-2c-2.3-.3-3.7-1.6-3.9-3.6h2.3c.2 1.1 1.1 1.7 2.6 1.7 1.5 0 2.4-.6 2.4-1.6 0-.9-.7-1.3-2.6-1.7-2.8-.6-4.2-1.6-4.2-3.6 0-1.9 1.3-3.1 3.4-3.4z"
          fill={colors.white}
        />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ flag: { position: 'absolute' } });
