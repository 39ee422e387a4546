import { useState } from 'react';
import { getAddresElementsFromGooglePlaceDetails as getAddressElements } from '@/helpers';
import type { LatLng } from '@/platform/map';
import type { GeocodeReply } from '@/records';
import { useGetAddressFromCoordinates } from '../queries/maps';

/** The street under the pin. Where the map knows none, the typed one counts; a failed lookup changes nothing. */
export function usePinStreet({ latitude, longitude }: LatLng, typedStreet: string) {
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
