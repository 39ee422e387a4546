import { screen } from '@testing-library/react-native';
import { LOCATION_ACTIONS } from '@/store/actionTypes';
import { signedInStore } from '@/store/testing/signedInStore';
import { openMarketplace } from '@/testing/marketplace';
import { showScreen } from '@/testing/showScreen';
import { PlaceListaPersonalizadaScreen } from './PlaceListaPersonalizadaScreen';

test.each([[null], [{}]])('without an address (%j) the list leads to the choice of one', async (address) => {
  const sandbox = await openMarketplace();
  const { store } = signedInStore(sandbox);
  store.dispatch({ type: LOCATION_ACTIONS.SET_DESTINO_ENTREGA, payload: address });
  const list = { listaNome: 'Pizza', listaTipo: 'PIZZA', listaId: 'PIZZA', clickSource: 'a', listType: 'BANNER_PLACE' };
  showScreen(store, <PlaceListaPersonalizadaScreen />, list);
  expect(screen.getByText('escolher endereço')).toBeTruthy();
  expect(sandbox.log.list().filter(({ path }) => path.startsWith('/api/places'))).toEqual([]);
  await sandbox.close();
});
