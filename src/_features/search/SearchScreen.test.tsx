import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { WIDTH_SCREEN } from '@/config/theme';
import { LOCATION_ACTIONS } from '@/store/actionTypes';
import { BARRA, signedInStore } from '@/store/testing/signedInStore';
import { openMarketplace } from '@/testing/marketplace';
import { showScreen } from '@/testing/showScreen';
import { SearchScreen } from './SearchScreen';

test('the search asks for a missing address, and finds places again once there is one', async () => {
  const sandbox = await openMarketplace();
  const { store } = signedInStore(sandbox);
  const choose = (payload: object) =>
    act(() => void store.dispatch({ type: LOCATION_ACTIONS.SET_DESTINO_ENTREGA, payload }));
  const search = (text: string) => {
    const field = screen.getByPlaceholderText('Busca na tarvo delivery');
    fireEvent.changeText(field, text);
    fireEvent(field, 'submitEditing');
  };
  const searches = () =>
    sandbox.log.list().flatMap(({ path }) => (/^\/produtos\/search(\/places)?$/.test(path) ? [path] : []));

  showScreen(store, <SearchScreen />);
  const pages = screen.getByTestId('tabs-scroll-view');
  fireEvent.scroll(pages, { nativeEvent: { contentOffset: { x: WIDTH_SCREEN, y: 0 } } });

  choose({});
  expect(screen.getByText('escolher endereço')).toBeTruthy();
  search('pizza');
  expect(searches()).toEqual([]);

  choose(BARRA);
  search('pizza');
  await waitFor(() => expect(searches()).toEqual(['/produtos/search/places']));
  await sandbox.close();
});
