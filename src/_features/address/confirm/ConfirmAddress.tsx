import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Button, Loader, PageWrapper } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { Circle, type MapHandle, MapView, type Region } from '@/platform/map';
import { useRouteParams } from '@/services/navigation';
import { ADDRESSES_STACK_ROUTES } from '@/services/navigation/routes';
import { Callout } from './Callout';
import { confirmedAddress, isFarAway } from './confirmedAddress';
import { FarAwayDialog } from './FarAwayDialog';
import { useConfirmation } from './useConfirmation';
import { usePinStreet } from './usePinStreet';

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
    map.current?.animateToRegion({ ...region, latitudeDelta: CLOSE_SPAN, longitudeDelta: CLOSE_SPAN }, ZOOM_DURATION);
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
});
