import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { normalizeWidPx } from '@/config/theme';
import { useAppSelector } from '@/store';
import { CashbackBadge } from '../CashbackBadge';

type CashbackFlagProps = { size?: number; style?: StyleProp<ViewStyle> };

/** Marks what gives money back, for people to whom cashback is offered. Its owner says where it lies. */
export function CashbackFlag({ size = 35, style }: CashbackFlagProps) {
  const isOffered = useAppSelector(
    ({ auth, cashback }) => Boolean(cashback.isCashbackVisible) && auth.usuario?.cashbackAtivo === true,
  );
  if (!isOffered) return null;
  return (
    <View role="img" aria-label="Dá cashback" style={[styles.flag, style]}>
      <CashbackBadge size={normalizeWidPx(size)} />
    </View>
  );
}

const styles = StyleSheet.create({ flag: { position: 'absolute' } });
