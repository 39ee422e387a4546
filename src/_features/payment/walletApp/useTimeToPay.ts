import type { Pedido } from '@/records';
import { useCountdown } from '@/services/hooks';

/** What is left until an order must be paid: as "9:05", and as a share of the whole time in percent. */
export function useTimeToPay({ createdAt, pagamentoExpiraEm = createdAt }: Pedido) {
  const { days, hours, minutes, seconds, isCountdownOver, progressionBarSize, ...countdown } = useCountdown({
    countDownStartsAt: createdAt,
    countDownEndsAt: pagamentoExpiraEm,
  });
  // The countdown's minutes, and its bar, are those within the hour.
  const minutesInWholeHours = (days * 24 + hours) * 60;
  const hoursShare = (minutesInWholeHours * 100) / countdown.differenceBetweenStartAndEndCountdown;
  return {
    timeLeft: `${minutesInWholeHours + minutes}:${String(seconds).padStart(2, '0')}`,
    share: Math.min(100, progressionBarSize + Math.floor(hoursShare)) || 0,
    isOver: isCountdownOver,
  };
}
