import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, Dialog, InputRadio, Text, Touchable } from '@/_components';
import { feeText } from '@/catalogue/feeText';
import { colors, HEIGHT_SCREEN_PERCENT, normalizeWidPx, touchHeight } from '@/config/theme';
import type { AvailableDay, Reais, ScheduledDeliverySlot, WorkSchedules } from '@/records';
import type { DeliveryChoice } from './deliveryChoice';

type DeliveryTypeSelectAllOptionsModalProps = {
  visible: boolean;
  onClose: () => void;
  scheduledDeliveryDaysHashMap: NonNullable<WorkSchedules['daysWorkSchedules']>;
  availableDaysForScheduling: AvailableDay[];
  /** The day on show, which its owner keeps: the dialog may be opened again. */
  currentDay: AvailableDay;
  onDayPress: (day: AvailableDay) => void;
  selectedDelivery: DeliveryChoice;
  deliveryPrice?: Reais;
  isDeliveryOptionActive: boolean;
  onSelectScheduledDelivery: (slot: ScheduledDeliverySlot) => void;
};

/** Every window that a place offers, day by day. */
export function DeliveryTypeSelectAllOptionsModal({
  visible,
  onClose,
  scheduledDeliveryDaysHashMap,
  availableDaysForScheduling,
  currentDay,
  onDayPress,
  selectedDelivery,
  deliveryPrice,
  isDeliveryOptionActive,
  onSelectScheduledDelivery,
}: DeliveryTypeSelectAllOptionsModalProps) {
  const slotsOf = ({ dayNumber }: AvailableDay) => scheduledDeliveryDaysHashMap[dayNumber] ?? [];
  const mostSlots = Math.max(0, ...availableDaysForScheduling.map((day) => slotsOf(day).length));
  const title = `${isDeliveryOptionActive ? 'Entrega' : 'Retirada'} agendada`;
  return (
    <Dialog
      visible={visible}
      handleClose={onClose}
      hasOwnScroll
      contentContainerStyle={styles.content}
      aria-label={title}
    >
      <ScrollView style={styles.scroll} showsVerticalScrollIndicator={false}>
        <Text look="title" color="brand20" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.subtitle}>Escolha uma opção de data:</Text>
        <View accessibilityRole="tablist" style={styles.days}>
          {availableDaysForScheduling.map((day) => {
            const isCurrent = day.dayNumber === currentDay.dayNumber;
            return (
              <Touchable
                key={day._id}
                accessibilityRole="tab"
                aria-selected={isCurrent}
                disabled={isCurrent}
                onPress={() => onDayPress(day)}
                style={styles.day}
              >
                <Text look="small" numberOfLines={1}>
                  {day.dayName}
                </Text>
                <View style={[styles.number, isCurrent && styles.current]}>
                  <Text look="name">{day.dayNumber}</Text>
                </View>
              </Touchable>
            );
          })}
        </View>
        <Text style={styles.subtitle}>Horários disponíveis:</Text>
        {/* As high as on the longest day: the days stay under the finger that goes through them. */}
        <View style={{ minHeight: mostSlots * SLOT_HEIGHT }}>
          {slotsOf(currentDay).map((slot) => (
            <Touchable
              key={slot._id}
              accessibilityRole="radio"
              aria-checked={slot._id === selectedDelivery._id}
              onPress={() => onSelectScheduledDelivery(slot)}
              style={styles.slot}
            >
              <Text look="name" style={styles.schedule}>
                {slot.schedule}
              </Text>
              {isDeliveryOptionActive && <Text look="small">{feeText(deliveryPrice)}</Text>}
              <InputRadio selected={slot._id === selectedDelivery._id} />
            </Touchable>
          ))}
        </View>
      </ScrollView>
      <Button textOne="prosseguir" disabled={!selectedDelivery.schedule} onPress={onClose} />
    </Dialog>
  );
}

const SLOT_HEIGHT = touchHeight(48);

const styles = StyleSheet.create({
  content: { gap: normalizeWidPx(16) },
  scroll: { flexGrow: 0, flexShrink: 1, maxHeight: HEIGHT_SCREEN_PERCENT(75) },
  title: { textAlign: 'center' },
  subtitle: { marginTop: normalizeWidPx(12), marginBottom: normalizeWidPx(8) },
  days: { flexDirection: 'row', flexWrap: 'wrap', gap: normalizeWidPx(10) },
  day: { alignItems: 'center', gap: normalizeWidPx(4), minWidth: normalizeWidPx(48) },
  number: {
    alignItems: 'center',
    justifyContent: 'center',
    width: touchHeight(44),
    height: touchHeight(44),
    borderWidth: 1,
    borderColor: colors.defaultGray10,
    borderRadius: normalizeWidPx(10),
  },
  current: { borderWidth: 2, borderColor: colors.brand20 },
  slot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    minHeight: SLOT_HEIGHT,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.defaultGray90,
  },
  schedule: { flex: 1 },
});
