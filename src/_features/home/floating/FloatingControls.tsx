import { StyleSheet } from 'react-native';
import { ScrollToTopButton } from '@/_components';
import { type RootState, useAppSelector } from '@/store';
import { CashbackBalanceBar } from './CashbackBalanceBar';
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
  return (
    <>
      {isScrollToTopShown && <ScrollToTopButton isLight onPress={onScrollToTopPress} style={styles.toTop} />}
      {hasPlaces && balance && <CashbackBalanceBar balance={balance} position={position} {...cashback} />}
    </>
  );
}

const styles = StyleSheet.create({ toTop: { right: 20, bottom: 10 } });
