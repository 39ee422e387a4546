import { type Ref, useEffect } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { GeneralError } from '@/_components';
import type { PlaceListaHandle } from '@/catalogue/places/PlaceLista';
import { firstScreen } from '@/services/firstScreen';
import { type RootState, useAppSelector } from '@/store';
import { NoAddress } from './emptyStates/NoAddress';
import { UnservedCity } from './emptyStates/UnservedCity';
import { HomePlaces } from './HomePlaces';
import { HomeSkeleton } from './HomeSkeleton';

/** What the home has to show for the current address. */
function selectContent({ location, places }: RootState) {
  const isServed = location.destinoEntrega !== null && location.municipioDisponivel === true;
  if (isServed && places.placesList.length > 0) return 'places';
  if (places.placesLoading) return 'waiting';
  if (!location.destinoEntrega) return 'noAddress';
  if (!isServed) return 'unservedCity';
  // An empty page says that there are no more; without one the list has not arrived.
  return places.shouldNotFetchMorePlaces ? 'notLoaded' : 'places';
}

export type HomeBodyProps = {
  grid: Ref<PlaceListaHandle>;
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  onRefresh: () => void;
  onSuggestPress: () => void;
};

export function HomeBody(props: HomeBodyProps) {
  const content = useAppSelector(selectContent);
  useEffect(() => {
    if (content !== 'waiting') firstScreen.announce();
  }, [content]);
  if (content === 'waiting') return <HomeSkeleton />;
  if (content === 'noAddress') return <NoAddress />;
  if (content === 'unservedCity') return <UnservedCity />;
  if (content === 'notLoaded') return <GeneralError buttonText="recarregar" onButtonPress={props.onRefresh} />;
  return <HomePlaces {...props} />;
}
