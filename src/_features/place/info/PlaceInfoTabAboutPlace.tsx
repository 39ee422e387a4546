import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon, Loader, ReloadLine, Text, Touchable } from '@/_components';
import { PlaceSvgDeliveryman } from '@/_components/svg';
import { CashbackBadge } from '@/catalogue/CashbackBadge';
import { useGivesCashback } from '@/catalogue/useGivesCashback';
import { dayjs } from '@/config/dates';
import { colors, normalizeWidPx } from '@/config/theme';
import { joined, raiseInitials } from '@/helpers';
import type { PlaceOpeningDay, PlaceRecord } from '@/records';
import { useAppDispatch } from '@/store';
import { openKnowMoreCashbackModal } from '@/store/actions/notices/overlays';
import { usePlaceSchedule } from '../queries/openingHours';
import { PlaceSection } from './PlaceSection';

type PlaceInfoTabAboutPlaceProps = { place: PlaceRecord };

export function PlaceInfoTabAboutPlace({ place }: PlaceInfoTabAboutPlaceProps) {
  const { descricao, endereco, isUniqueBaseActive, showInApp, scheduleDelivery } = place;
  const hours = usePlaceSchedule(place._id);
  // The page waits for the hours only at first. While they are loaded again, it stays on show.
  if (hours.isLoading && !hours.isFetched) return <Loader />;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <PlaceInfoTabAboutPlaceWarning place={place} />
      {Boolean(descricao) && (
        <PlaceSection
          sectionTitle="Sobre o estabelecimento"
          sectionIcon="feed"
          sectionIconSize={20}
          sectionSeparatorVisible
        >
          <Text>{descricao}</Text>
        </PlaceSection>
      )}
      <PlaceSection sectionTitle="Saiba mais" sectionIcon="info-outline" sectionIconSize={20} sectionSeparatorVisible>
        <Text>{ABOUT_PRICES}</Text>
      </PlaceSection>
      {endereco && (isUniqueBaseActive || showInApp?.address) && (
        <PlaceSection sectionTitle="Endereço" sectionIcon="place" sectionIconSize={20} sectionSeparatorVisible>
          <Address endereco={endereco} />
        </PlaceSection>
      )}
      <PlaceSection sectionTitle="Horários de funcionamento" sectionIcon="schedule" sectionIconSize={18}>
        {hours.data ? (
          <OpeningHours days={hours.data} isPlaceClosed={!place.isAberto} />
        ) : hours.isLoading ? (
          <Loader size="small" style={styles.loader} />
        ) : (
          <ReloadLine text="Não foi possível carregar os horários." onReload={hours.refetch} />
        )}
      </PlaceSection>
      {scheduleDelivery?.isActive && (
        <PlaceSection
          sectionTitle="Entrega agendada"
          drawing={<PlaceSvgDeliveryman width={normalizeWidPx(20)} height={normalizeWidPx(20)} />}
        >
          <Text>Contamos com entrega agendada, escolha os horários das entregas dos pedidos para mais comodidade.</Text>
        </PlaceSection>
      )}
    </ScrollView>
  );
}

const ABOUT_PRICES = [
  'O Tarvo Delivery é gratuito para os',
  'usuários e todos os preços apresentados',
  'na loja virtual são definidos pelo próprio',
  'estabelecimento comercial',
].join('\n');

/** The place's name and, for people who get part of the price back here, a word about it. */
function PlaceInfoTabAboutPlaceWarning({ place }: PlaceInfoTabAboutPlaceProps) {
  const dispatch = useAppDispatch();
  const hasCashback = useGivesCashback(place);
  return (
    <View>
      <Text look="title" style={styles.name}>
        {place.nomeExibicao}
      </Text>
      {hasCashback && (
        <View style={styles.cashback}>
          <CashbackBadge size={normalizeWidPx(20)} />
          <View>
            <Text>{'Você pode ganhar cashback comprando\nno nosso estabelecimento'}</Text>
            <Touchable onPress={() => dispatch(openKnowMoreCashbackModal())} style={styles.knowMore}>
              <Icon name="info-outline" size={normalizeWidPx(14)} color={colors.brand20} />
              <Text look="label" color="brand20">
                Saiba mais
              </Text>
            </Touchable>
          </View>
        </View>
      )}
    </View>
  );
}

type AddressProps = { endereco: NonNullable<PlaceRecord['endereco']> };

const Address = ({ endereco: { logradouro, numero, bairro, municipio, cep } }: AddressProps) => (
  <Text>
    {raiseInitials(`${joined(', ', logradouro, numero)} - ${joined(', ', bairro, municipio?.nome)} - `)}
    <Text style={styles.upperCase}>{joined(', ', municipio?.uf, 'CEP')}</Text>
    {` ${joined(', ', cep, 'Brasil')}`}
  </Text>
);

type OpeningHoursProps = { days: PlaceOpeningDay[]; isPlaceClosed: boolean };

function OpeningHours({ days, isPlaceClosed }: OpeningHoursProps) {
  if (days.length === 0) return <Text>{'Este estabelecimento ainda não possui os\nhorários cadastrados'}</Text>;
  const currentDay = dayjs().tz().format('dddd');
  return days.map(({ day, schedules }, index) => (
    <PlaceInfoTabAboutPlaceScheduleItem
      key={day}
      day={day}
      currentDay={currentDay}
      schedules={schedules}
      isLastItem={index === days.length - 1}
      isPlaceClosed={isPlaceClosed}
    />
  ));
}

type ScheduleItemProps = PlaceOpeningDay & { currentDay: string; isLastItem: boolean; isPlaceClosed: boolean };

/** A weekday; today's tells by its colour whether the place is open. */
function PlaceInfoTabAboutPlaceScheduleItem({
  day,
  currentDay,
  schedules,
  isLastItem,
  isPlaceClosed,
}: ScheduleItemProps) {
  const todaysColor = isPlaceClosed ? 'newBrandRed' : 'midGreen';
  const color = day === currentDay ? todaysColor : undefined;
  return (
    <View style={[styles.day, !isLastItem && styles.underlined]}>
      <Text color={color}>{day.charAt(0).toUpperCase() + day.slice(1)}</Text>
      <Text color={color} style={styles.ranges}>
        {(schedules ?? []).map(({ from, to }) => `${from} às ${to}`).join('\n')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: normalizeWidPx(8), paddingBottom: normalizeWidPx(32) },
  name: { textAlign: 'center', paddingBottom: normalizeWidPx(12) },
  cashback: {
    flexDirection: 'row',
    gap: normalizeWidPx(8),
    paddingHorizontal: normalizeWidPx(10),
    borderBottomWidth: 1,
    borderBottomColor: colors.defaultGray90,
  },
  knowMore: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(4), height: 44 },
  upperCase: { textTransform: 'uppercase' },
  /** As high as the line that it stands for. */
  loader: { minHeight: 44 },
  day: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: normalizeWidPx(8),
    paddingVertical: normalizeWidPx(8),
  },
  underlined: { borderBottomWidth: 1, borderBottomColor: colors.defaultGray90 },
  ranges: { textAlign: 'right' },
});
