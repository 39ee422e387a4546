/*
 * Joins form values, a city and a position into a full address and hands it to `onLocated`. With a
 * kept position this happens at once, within `locate`, and `isLocating` stays false; otherwise it
 * waits for the server. When the request fails a modal says so and `onLocated` is not called.
 */
import type { DeliveryAddress, Municipio } from '@/records';
import { useAppDispatch } from '@/store';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { useGetAddressLatLong } from '../queries/maps';
import { editedAddress, type FormValues, type KnownAddress, keptPosition, numberText } from './addressRules';

/** Completes the address with its place on the map, which is asked for when the known one can't be kept. */
export function useAddressLocation(address: KnownAddress, onLocated: (address: DeliveryAddress) => void) {
  const dispatch = useAppDispatch();
  const { mutate, isPending: isLocating } = useGetAddressLatLong();

  const locate = (values: FormValues, city: Municipio) => {
    const kept = keptPosition(address, values);
    if (kept) {
      onLocated(editedAddress(address, values, city, kept));
      return;
    }
    // An address without number is sent with the text "SEM NÚMERO", not with an empty number.
    const typed = {
      addressNumber: numberText(values),
      city: city.nome,
      neighborhood: values.neighborhood,
      postalCode: values.postalCode,
      state: city.uf,
      street: values.street,
    };
    mutate(typed, {
      // The answer puts longitude first: a center of [-38.5, -13] becomes latitude -13 and
      // longitude -38.5. Swapping the names would move the address elsewhere without any error.
      onSuccess({ center: [longitude, latitude], place_type: [addressType] }) {
        const position = { latitudeLongitude: { latitude, longitude }, addressType };
        onLocated(editedAddress(address, values, city, position));
      },
      onError() {
        dispatch(showGeneralErrorModal('Um erro inesperado ocorreu, por favor, tente novamente mais tarde.'));
      },
    });
  };
  return { locate, isLocating };
}
