import { Animated, StyleSheet, View } from 'react-native';
import { Icon, ScrollToTopButton, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import type { CashbackBalance } from '@/records';
import { navigate } from '@/services/navigation';
import { ROOT_ROUTES, Routes } from '@/services/navigation/routes';
import { type RootState, useAppSelector } from '@/store';
import { LotteryFloatBanner } from './LotteryFloatBanner';
import { useCashbackBalance } from './useCashbackBalance';
import type { useFloatingBar } from './useFloatingBar';

type FloatingControlsProps = Omit<ReturnType<typeof useFloatingBar>, 'onScroll'> & { onScrollToTopPress: () => void };

const selectHasPlaces = ({ location, places }: RootState) =>
  location.municipioDisponivel === true && places.placesList.length > 0;

/** What stands over the places, at the screen's lower edge. */
export function FloatingControls({
  position,
  isScrollToTopShown,
  showContainerCashback,
  onScrollToTopPress,
}: FloatingControlsProps) {
  const { balance, ...cashback } = useCashbackBalance(showContainerCashback);
  const hasPlaces = useAppSelector(selectHasPlaces);
  const hasBar = hasPlaces && Boolean(balance);
  return (
    <>
      {isScrollToTopShown && <ScrollToTopButton isLight onPress={onScrollToTopPress} style={styles.toTop} />}
      {hasPlaces && balance && <CashbackBalanceBar balance={balance} position={position} {...cashback} />}
      <LotteryFloatBanner style={(isScrollToTopShown || hasBar) && styles.aboveOthers} />
    </>
  );
}

type CashbackBalanceBarProps = {
  balance: CashbackBalance;
  isBalanceShown: boolean;
  setShowCashbackBalance: () => void;
  /** Distance from the lower edge of the screen. */
  position: Animated.Value;
};

const openCashback = () => navigate(ROOT_ROUTES.CASHBACK, { screen: Routes.cashback });

function CashbackBalanceBar({ balance, isBalanceShown, setShowCashbackBalance, position }: CashbackBalanceBarProps) {
  return (
    <Animated.View style={[styles.place, { transform: [{ translateY: Animated.multiply(position, -1) }] }]}>
      <Touchable onPress={openCashback} style={styles.bar}>
        <Icon name="keyboard-arrow-up" size={normalizeWidPx(24)} color={colors.white} />
        <Text face="montserratMedium" color="white" style={styles.label}>
          Saldo Cashback
        </Text>
        <Text look="title" color="white">
          {isBalanceShown ? `${balance.currencySymbol} ${balance.reais}` : 'R$ - - -'}
          {isBalanceShown && <Text size="sizeMiniBody">,{balance.centavos}</Text>}
        </Text>
      </Touchable>
      <View style={styles.eye}>
        <Icon
          name={isBalanceShown ? 'visibility' : 'visibility-off'}
          size={normalizeWidPx(22)}
          color={colors.white}
          aria-label={isBalanceShown ? 'Esconder saldo' : 'Mostrar saldo'}
          onPress={setShowCashbackBalance}
        />
      </View>
    </Animated.View>
  );
}

const BAR_HEIGHT = 55;

const styles = StyleSheet.create({
  toTop: { right: 20, bottom: 10 },
  place: { position: 'absolute', right: 0, bottom: 0, left: 0, minHeight: BAR_HEIGHT },
  // The bar and the button take turns below the banner, which then does not move.
  aboveOthers: { bottom: BAR_HEIGHT + 10 },
  bar: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(6),
    paddingLeft: normalizeWidPx(12),
    paddingRight: normalizeWidPx(56),
    backgroundColor: colors.brand20,
  },
  label: {
    flex: 1,
  },
  eye: { position: 'absolute', top: 0, right: normalizeWidPx(14), bottom: 0, justifyContent: 'center' },
});
