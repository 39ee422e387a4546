import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { DialogWarning, Text, Touchable } from '@/_components';
import { FailsAlone } from '@/_components/failsAlone';
import { FullAgendaSvg } from '@/_components/svg';
import { usePromptTurn } from '@/_features/prompts/usePromptTurn';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { AnalyticsAdapter } from '@/services/analytics';
import { usePutHint } from '@/services/hooks';
import { navigate } from '@/services/navigation';
import { ENUM_PLACE_LIST_TYPE, Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { setHasUserSeenScheduledDelivery } from '@/store/actions/authActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { PlaceSvgSchedule } from './drawings';
import { SCHEDULED_PLACES, useScheduledPlaces } from './scheduledPlaces';

const navigateToPlacesWithScheduledDelivery = () =>
  navigate(Routes.placeListaPersonalizada, {
    listaNome: 'parceiros com entrega agendada',
    ...SCHEDULED_PLACES,
    clickSource: 'BANNER_ENTREGA_AGENDADA',
    listType: ENUM_PLACE_LIST_TYPE.BENEFICIO,
  });

/** A banner that leads to the places with scheduled delivery, and a dialog that tells of this once. */
export function PlaceHintBannerScheduledDelivery() {
  const { count } = useScheduledPlaces();
  if (count === 0) return null;
  return (
    <>
      <PlaceHintBanner
        icon={<PlaceSvgSchedule />}
        title="entrega agendada"
        description="para maior comodidade"
        onPress={navigateToPlacesWithScheduledDelivery}
      />
      <FailsAlone>
        <ScheduledDeliveryNews />
      </FailsAlone>
    </>
  );
}

function ScheduledDeliveryNews() {
  const dispatch = useAppDispatch();
  const hasSeen = useAppSelector(({ auth }) => auth.usuario?.hints?.hasSeenScheduledDelivery === true);
  const isSignedIn = useAppSelector((state) => selectSignedInUsuario(state) !== null);
  const { mutate: putHint } = usePutHint({}, 'putHintScheduledDelivery');
  const isShown = usePromptTurn(!hasSeen);

  const handleCloseScheduledDeliveryModal = () => {
    dispatch(setHasUserSeenScheduledDelivery({ setHasUserSeenScheduledDelivery: true }));
    // The server refuses a guest's hint, and the refusal would end the guest's visit.
    if (isSignedIn) putHint({ hasUserSeenScheduledDelivery: true });
  };

  const seePlaces = () => {
    AnalyticsAdapter.registerEventOnDatabase('USUARIO_INTERAGE_MODAL_ENTREGA_AGENDADA');
    navigateToPlacesWithScheduledDelivery();
    handleCloseScheduledDeliveryModal();
  };

  return (
    <DialogWarning
      visible={isShown}
      position="center"
      handleClose={handleCloseScheduledDeliveryModal}
      svg={<FullAgendaSvg width={normalizeWidPx(132)} height={normalizeWidPx(118)} />}
      titleColor="purple"
      title="Entrega agendada chegou!"
      description="Agora você pode agendar suas entregas em alguns dos nossos estabelecimentos parceiros."
      primaryButton={{ textOne: 'ver estabelecimentos', onPress: seePlaces }}
    />
  );
}

type PlaceHintBannerProps = { icon: ReactElement; title: string; description: string; onPress: () => void };

const PlaceHintBanner = ({ icon, title, description, onPress }: PlaceHintBannerProps) => (
  <Touchable activeOpacity={0.9} onPress={onPress} style={styles.banner}>
    {icon}
    <View>
      <Text look="name" face="montserratBold" color="white">
        {title}
      </Text>
      <Text look="small" face="montserratSemiBold" color="white" style={styles.description}>
        {description}
      </Text>
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(40),
    marginTop: normalizeWidPx(12),
    marginHorizontal: PAGE_EDGE,
    paddingVertical: normalizeWidPx(12),
    paddingHorizontal: normalizeWidPx(20),
    borderRadius: normalizeWidPx(10),
    backgroundColor: colors.brand20,
  },
  description: { marginLeft: normalizeWidPx(30), fontStyle: 'italic' },
});
