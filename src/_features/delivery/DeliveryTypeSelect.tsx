import { type ComponentRef, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ButtonIcon, DialogWarning, Icon, ReloadLine, Skeleton, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import type { AvailableDay, Id, PlaceRecord, Reais, ScheduledDeliverySlot } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { useAppDispatch } from '@/store';
import { DeliveryTypeOption } from './DeliveryTypeOption';
import { DeliveryTypeSelectAllOptionsModal } from './DeliveryTypeSelectAllOptionsModal';
import { choiceOf, type DeliveryChoice, STANDARD_DELIVERY } from './deliveryChoice';
import { NoScheduledDeliverySlotsWarningModal } from './NoScheduledDeliverySlotsWarningModal';
import { isScheduleOnly, useSlotsOf } from './queries/slots';
import { registerSoldOutNotice } from './registerSoldOutNotice';

type DeliveryTypeSelectProps = {
  place: PlaceRecord;
  cartId: Id;
  selectedDelivery: DeliveryChoice;
  setSelectedDelivery: (choice: DeliveryChoice) => void;
  /** The delivery as soon as the order is ready. */
  standardDelivery: { deliveryPrice?: Reais; deliverySchedule: string };
  /** False: the person picks the order up. */
  isDeliveryOptionActive: boolean;
  /** The dialog with all windows; others may open it too. */
  isListOpen: boolean;
  setIsListOpen: (isOpen: boolean) => void;
};

const MOST_TILES = 5;

/** When the order comes: as soon as it is ready, or in one of the place's windows. */
export function DeliveryTypeSelect({
  place,
  cartId,
  selectedDelivery,
  setSelectedDelivery,
  standardDelivery,
  isDeliveryOptionActive,
  isListOpen,
  setIsListOpen,
}: DeliveryTypeSelectProps) {
  const { deliveryPrice, deliverySchedule } = standardDelivery;
  const { slots, state, reload, isLost } = useSlotsOf(place);
  const { spotlightWorkSchedules: spotlight = [], availableDays = [], daysWorkSchedules = {} } = slots ?? {};
  const [dayNumber, setDayNumber] = useState<AvailableDay['dayNumber']>();
  const currentDay = availableDays.find((day) => day.dayNumber === dayNumber) ?? availableDays[0];
  // The window last chosen in the dialog stays in the row of tiles, wherever it stands in the list.
  const [carried, setCarried] = useState<ScheduledDeliverySlot>();
  const [isInfoOpen, setIsInfoOpen] = useState(false);
  const row = useRef<ComponentRef<typeof ScrollView>>(null);

  const tiles = spotlight.slice(0, MOST_TILES).filter(({ _id }) => _id !== carried?._id);
  if (carried && !isLost(choiceOf(carried))) tiles.unshift(carried);

  const chooseStandard = () => {
    setSelectedDelivery({ ...STANDARD_DELIVERY, schedule: deliverySchedule });
    AnalyticsAdapter.registerEventOnDatabase('USUARIO_SELECIONA_ENTREGA_PADRAO');
  };
  const chooseSlot = (slot: ScheduledDeliverySlot) => {
    const { deliveryScheduleAt, startEnd } = slot;
    setSelectedDelivery(choiceOf(slot));
    AnalyticsAdapter.registerEventOnDatabase('USUARIO_SELECIONA_ENTREGA_AGENDADA', {
      carrinhoId: cartId,
      schedule: { deliveryScheduleAt, startEnd },
    });
  };
  const chooseFromList = (slot: ScheduledDeliverySlot) => {
    chooseSlot(slot);
    setCarried(slot);
    row.current?.scrollTo({ x: 0, animated: true });
  };
  const handleScheduledDeliveryInfoPress = () => {
    setIsInfoOpen(true);
    AnalyticsAdapter.registerEventOnDatabase('USUARIO_CLICA_INFO_ENTREGA_AGENDADA');
  };

  return (
    <View style={styles.block}>
      {!isScheduleOnly(place) && (
        <>
          <Text look="name">Padrão</Text>
          <DeliveryTypeOption
            values={{ ...STANDARD_DELIVERY, schedule: deliverySchedule, deliveryPrice }}
            selected={!selectedDelivery.scheduleDelivery && !selectedDelivery.isLost}
            isDeliveryOptionActive={isDeliveryOptionActive}
            onPress={chooseStandard}
          />
        </>
      )}
      {state === 'loading' && <WaitingSlots />}
      {state === 'failed' && (
        <ReloadLine text="Não foi possível carregar os horários de agendamento." onReload={reload} />
      )}
      {state === 'open' && (
        <>
          <View style={styles.header}>
            <Text look="name">Agendada</Text>
            <ButtonIcon
              icon="info-outline"
              iconSize={normalizeWidPx(16)}
              iconColor={colors.defaultGray20}
              aria-label="Sobre a entrega agendada"
              onPress={handleScheduledDeliveryInfoPress}
            />
          </View>
          <View style={styles.header}>
            <Text look="small" style={styles.wide}>
              Escolha uma janela de horário:
            </Text>
            <Touchable hitSlop={14} onPress={() => setIsListOpen(true)}>
              <Text look="label" face="montserratBold" color="brand20">
                Ver todos
              </Text>
            </Touchable>
          </View>
          <ScrollView
            ref={row}
            horizontal
            showsHorizontalScrollIndicator={false}
            style={styles.strip}
            contentContainerStyle={styles.tiles}
          >
            {tiles.map((slot) => (
              <DeliveryTypeOption
                key={slot._id}
                values={{ ...slot, deliveryPrice }}
                selected={slot._id === selectedDelivery._id}
                isDeliveryOptionActive={isDeliveryOptionActive}
                onPress={() => chooseSlot(slot)}
              />
            ))}
            {spotlight.length > MOST_TILES && (
              <Touchable onPress={() => setIsListOpen(true)} style={styles.more}>
                <Text look="label" face="montserratBold" color="brand20">
                  Ver mais
                </Text>
              </Touchable>
            )}
          </ScrollView>
        </>
      )}
      {state === 'soldOut' && isScheduleOnly(place) && <SoldOut placeId={place._id} />}
      {currentDay && (
        <DeliveryTypeSelectAllOptionsModal
          visible={isListOpen}
          onClose={() => setIsListOpen(false)}
          scheduledDeliveryDaysHashMap={daysWorkSchedules}
          availableDaysForScheduling={availableDays}
          currentDay={currentDay}
          onDayPress={(day) => setDayNumber(day.dayNumber)}
          selectedDelivery={selectedDelivery}
          deliveryPrice={deliveryPrice}
          isDeliveryOptionActive={isDeliveryOptionActive}
          onSelectScheduledDelivery={chooseFromList}
        />
      )}
      <ScheduledDeliveryInfo
        visible={isInfoOpen}
        onClose={() => setIsInfoOpen(false)}
        isDelivery={isDeliveryOptionActive}
      />
    </View>
  );
}

/** As large as the tiles that follow, so that the rest of the cart stays where it is. */
const WaitingSlots = () => (
  <>
    <Skeleton width="25%" height={normalizeWidPx(17)} />
    <Skeleton width="60%" height={normalizeWidPx(14.5)} />
    <Skeleton height={normalizeWidPx(55)} />
  </>
);

function SoldOut({ placeId }: { placeId: Id }) {
  const dispatch = useAppDispatch();
  const [isOpen, setIsOpen] = useState(false);
  const open = () => {
    setIsOpen(true);
    dispatch(registerSoldOutNotice(placeId));
  };
  return (
    <>
      <Touchable onPress={open} style={styles.soldOut}>
        <Icon name="error-outline" size={normalizeWidPx(20)} color={colors.newBrandRed} />
        <Text look="small" color="newBrandRed" style={styles.wide}>
          Horários de agendamento esgotados no momento.
        </Text>
      </Touchable>
      <NoScheduledDeliverySlotsWarningModal visible={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}

type ScheduledDeliveryInfoProps = { visible: boolean; onClose: () => void; isDelivery: boolean };

function ScheduledDeliveryInfo({ visible, onClose, isDelivery }: ScheduledDeliveryInfoProps) {
  const [name, done, get] = isDelivery ? ['Entrega', 'entregue', 'receber'] : ['Retirada', 'retirado', 'retirar'];
  return (
    <DialogWarning
      visible={visible}
      handleClose={onClose}
      position="center"
      title={`${name} agendada`}
      description={`Seu pedido será ${done} no dia e horário que você escolher.\nAssim você poderá ${get} o seu pedido quando for mais conveniente.`}
      primaryButton={{ textOne: 'entendi', colorScheme: 'white', onPress: onClose }}
    />
  );
}

const MARGIN = normalizeWidPx(16);

const styles = StyleSheet.create({
  block: { gap: normalizeWidPx(8) },
  // The touch areas of its buttons reach over what stands below.
  header: { zIndex: 1, flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(6) },
  wide: { flex: 1 },
  // Up to the edges of the screen, which has this margin.
  strip: { marginHorizontal: -MARGIN },
  tiles: { gap: normalizeWidPx(8), paddingHorizontal: MARGIN },
  more: { justifyContent: 'center', minHeight: 44, paddingHorizontal: normalizeWidPx(12) },
  soldOut: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(8),
    minHeight: 44,
    paddingHorizontal: normalizeWidPx(12),
    borderWidth: 1,
    borderColor: colors.newBrandRed,
    borderRadius: normalizeWidPx(10),
  },
});
