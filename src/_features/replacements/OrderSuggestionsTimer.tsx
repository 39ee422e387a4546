import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import type { Pedido } from '@/records';
import { useCountdown } from '@/services/hooks';
import { openOrderAboveList, useScreenNavigation } from '@/services/navigation';

type OrderSuggestionsTimerProps = {
  order: Pick<Pedido, 'codigo' | 'suggestedAt' | 'suggestionExpiresAt'>;
  /** The choices are being sent: their answer says how the order goes on, even if it comes after the end. */
  isHeld: boolean;
};

const twoDigits = (number: number) => String(Math.max(0, number)).padStart(2, '0');

/**
 * How long the place waits for the choices; nothing where it has set no end. At the end the person returns to the
 * order, which says that the time is over.
 */
export function OrderSuggestionsTimer({ order, isHeld }: OrderSuggestionsTimerProps) {
  const { codigo, suggestedAt = '', suggestionExpiresAt = '' } = order;
  const navigation = useScreenNavigation();
  const { minutes, seconds, isCountdownOver, differenceBetweenStartAndEndCountdown } = useCountdown({
    countDownStartsAt: suggestedAt,
    countDownEndsAt: suggestionExpiresAt,
  });

  useEffect(() => {
    if (!isCountdownOver || isHeld) return;
    navigation.whenOnShow(() =>
      openOrderAboveList({
        pedido: { codigo, suggestedAt, suggestionExpiresAt },
        orderTimerToConfirmReplacementsEnded: true,
      }),
    );
  }, [isCountdownOver, isHeld]);

  const hasEnd = !Number.isNaN(minutes);
  return (
    <View>
      <View style={styles.row}>
        {hasEnd && (
          <View style={styles.time}>
            <Text look="name" color="newBrandRed">
              {twoDigits(minutes)}:{twoDigits(seconds)}
            </Text>
          </View>
        )}
        <Text look="small" color="newBrandRed" style={styles.text}>
          Escolha as substituições de confirme
        </Text>
      </View>
      {hasEnd && (
        <View style={styles.track}>
          <View
            style={[
              styles.fill,
              { width: `${shareLeft(minutes * 60 + seconds, differenceBetweenStartAndEndCountdown * 60)}%` },
            ]}
          />
        </View>
      )}
    </View>
  );
}

/** In whole percent, 100 at most: `total` is rounded down to minutes, so at first a bit more may remain. */
function shareLeft(remaining: number, total: number): number {
  const share = Math.floor((remaining / total) * 100);
  return Number.isNaN(share) ? 0 : Math.min(100, Math.max(0, share));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(12), padding: normalizeWidPx(16) },
  time: {
    paddingHorizontal: normalizeWidPx(10),
    paddingVertical: normalizeWidPx(6),
    borderWidth: 1,
    borderColor: colors.newBrandRed,
    borderRadius: normalizeWidPx(8),
  },
  text: { flex: 1 },
  track: { height: normalizeWidPx(2), backgroundColor: colors.defaultGray30 },
  fill: { height: '100%', backgroundColor: colors.newBrandRed },
});
