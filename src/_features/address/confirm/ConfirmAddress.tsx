import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Button, Dialog, Loader, PageWrapper, Text } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { getAddresElementsFromGooglePlaceDetails as getAddressElements } from '@/helpers';
import { Circle, type LatLng, type MapHandle, MapView, type Region } from '@/platform/map';
import type { DeliveryAddress, GeocodeReply } from '@/records';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import type { AddressFlow } from '@/services/navigation/routeParams';
import { ADDRESSES_STACK_ROUTES, Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { replaceDestinoEntrega } from '@/store/actions/locationActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { useGetAddressFromCoordinates } from '../queries/maps';
import { usePostSaveAddress } from '../queries/savedAddresses';
import { Callout } from './Callout';
import { confirmedAddress, isFarAway } from './confirmedAddress';

const CLOSE_SPAN = 0.001;
const ZOOM_DURATION = 500;
const FARTHEST_ZOOM = 13;
const CIRCLE_RADIUS = 100;

/** The pin stands still in the middle, and the map is moved under it until the pin marks the door. */
export function ConfirmAddress() {
  const params = useRouteParams(ADDRESSES_STACK_ROUTES.CONFIRM_ADRESS);
  const { editedAddress, ...flow } = params;
  const start = editedAddress.latitudeLongitude;
  const isExact = editedAddress.addressType === 'ROOFTOP';
  const span = isExact ? 0.002 : 0.005;

  const map = useRef<MapHandle>(null);
  const hasOpened = useRef(false);
  const [region, setRegion] = useState<Region>({ ...start, latitudeDelta: span, longitudeDelta: span });
  const [isDialogOpen, setIsDialogOpen] = useState(false);
  const { street, isLooking } = usePinStreet(region, editedAddress.logradouro);
  const { confirm, isSaving } = useConfirmation(flow);

  const onMoveAddressPin = (shown: Region) => {
    if (hasOpened.current) {
      setRegion(shown);
      return;
    }
    // A map may open a little off the place that it was given.
    hasOpened.current = true;
    map.current?.animateToRegion(region, 0);
  };

  const submitAddress = () => confirm(confirmedAddress(editedAddress, street, region));

  const onSaveAddressClick = () => {
    if (!isFarAway(region)) {
      submitAddress();
      return;
    }
    const near = { ...region, latitudeDelta: CLOSE_SPAN, longitudeDelta: CLOSE_SPAN };
    map.current?.animateToRegion(near, ZOOM_DURATION);
    // Counts as near at once, so that a press while the map still moves does not ask again.
    setRegion(near);
    setIsDialogOpen(true);
  };

  return (
    <PageWrapper barTitle="Endereço" chevronDirection="left">
      <View style={styles.area}>
        <MapView
          ref={map}
          initialRegion={region}
          minZoomLevel={FARTHEST_ZOOM}
          onRegionChangeComplete={onMoveAddressPin}
          style={styles.map}
          testID="map"
        >
          {isExact && (
            <Circle
              center={start}
              radius={CIRCLE_RADIUS}
              strokeWidth={1}
              strokeColor={colors.lightVioletTwoWithTransparency}
              fillColor={colors.lightVioletTwoWithTransparency}
            />
          )}
        </MapView>
        <View pointerEvents="none" style={styles.middle}>
          <Image source={require('@/assets/img/map_duetone.png')} style={styles.pin} />
        </View>
        <Callout address={editedAddress} street={street} />
        <Button
          textOne="confirmar localização"
          disabled={isLooking}
          loading={isSaving}
          onPress={onSaveAddressClick}
          style={styles.button}
        />
        {isSaving && <Loader style={styles.saving} />}
      </View>
      <FarAwayDialog
        visible={isDialogOpen}
        isSaving={isSaving}
        onClose={() => setIsDialogOpen(false)}
        onSave={() => {
          setIsDialogOpen(false);
          submitAddress();
        }}
      />
    </PageWrapper>
  );
}

type FarAwayDialogProps = { visible: boolean; isSaving: boolean; onSave: () => void; onClose: () => void };

const FarAwayDialog = ({ visible, isSaving, onSave, onClose }: FarAwayDialogProps) => (
  <Dialog
    visible={visible}
    handleClose={onClose}
    aria-label="Confirmar localização"
    contentContainerStyle={styles.content}
  >
    <Text look="name" size="sizeTitle01" style={styles.question}>
      Você está muito longe do endereço. Deseja salvar mesmo assim?
    </Text>
    <Button textOne="salvar mesmo assim" disabled={isSaving} onPress={onSave} />
    <Button colorScheme="transparentPurple" textOne="cancelar" onPress={onClose} />
  </Dialog>
);

/** The street under the pin. Where the map knows none, the typed one counts; a failed lookup changes nothing. */
function usePinStreet({ latitude, longitude }: LatLng, typedStreet: string) {
  const { data, isFetching } = useGetAddressFromCoordinates(
    { latitude, longitude },
    { enabled: latitude !== 0 && longitude !== 0, staleTime: 0, retry: false },
  );
  const [answered, setAnswered] = useState<{ reply?: GeocodeReply; street: string }>({ street: typedStreet });
  if (data && data !== answered.reply) {
    const found = data.results?.[0];
    setAnswered({ reply: data, street: (found && getAddressElements(found).logradouro) || typedStreet });
  }
  return { street: answered.street, isLooking: isFetching };
}

/** Takes the confirmed address to where it was wanted. A guest's stays on the phone, all others are saved first. */
function useConfirmation({ fallbackRoute = Routes.placeLista, callbackOnChangeAddress }: AddressFlow) {
  const navigation = useScreenNavigation();
  const dispatch = useAppDispatch();
  const isGuest = useAppSelector(({ auth }) => auth.visitanteLogado);
  const current = useAppSelector(({ location }) => location.destinoEntrega);
  const { mutate: save, isPending: isSaving } = usePostSaveAddress({
    onError() {
      dispatch(showGeneralErrorModal('Um erro inesperado ocorreu. Por favor, tente novamente mais tarde.'));
    },
  });

  const handOver = (address: DeliveryAddress) => {
    if (callbackOnChangeAddress) callbackOnChangeAddress(address);
    else dispatch(replaceDestinoEntrega(current, address));
    navigation.returnTo(fallbackRoute);
  };
  const confirm = (address: DeliveryAddress) => {
    if (isGuest) handOver(address);
    else save(address, { onSuccess: handOver });
  };
  return { confirm, isSaving };
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  map: { flex: 1 },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  // Its tip marks the middle.
  pin: { width: normalizeWidPx(29), height: normalizeWidPx(40), marginBottom: normalizeWidPx(40) },
  button: {
    position: 'absolute',
    right: normalizeWidPx(16),
    bottom: normalizeWidPx(40),
    left: normalizeWidPx(16),
  },
  saving: { ...StyleSheet.absoluteFill, backgroundColor: colors.white },
  content: { gap: normalizeWidPx(12) },
  question: {
    marginBottom: normalizeWidPx(8),
    textAlign: 'center',
    lineHeight: tipografy.sizeTitle01 * 1.4,
  },
});
