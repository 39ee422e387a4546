import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { fireEvent, render, screen, within } from '@testing-library/react-native';
import type { DeliveryAddress } from '@/records';
import type { RouteParams } from '@/services/navigation/routeParams';
import { store } from '@/store';
import { inApp } from '@/testing/inApp';
import { SelectDeliveryAddress } from './SelectDeliveryAddress';

const municipio = { _id: 'c1', nome: 'SALVADOR', uf: 'ba' };
const address = (_id: string, fee: Partial<DeliveryAddress>): DeliveryAddress => ({
  _id,
  logradouro: `RUA ${_id}`,
  numero: '12',
  bairro: 'barra',
  cep: '40140120',
  municipioId: 'c1',
  municipio,
  latitudeLongitude: { latitude: -13, longitude: -38.5 },
  ...fee,
});

const place = {
  nomeExibicao: 'Cantina Dona Nice',
  aceitaRetiradaPedido: true,
  municipio: { uf: 'BA' },
  endereco: { logradouro: 'RUA MARQUES DE CARAVELAS', numero: '210', bairro: 'BARRA', cep: '40140040', municipio },
};

function show(given: Partial<RouteParams['SELECT_DELIVERY_ADDRESS']>) {
  const onSelectAddress = jest.fn();
  const goBack = jest.fn();
  const params = { place, addresses: [], fallbackRoute: 'carrinhoLista', onSelectAddress, ...given };
  render(
    <NavigationContext.Provider value={{ goBack, isFocused: () => true, addListener: () => () => {} } as never}>
      <NavigationRouteContext.Provider value={{ key: 'picker', name: 'picker', params }}>
        <SelectDeliveryAddress />
      </NavigationRouteContext.Provider>
    </NavigationContext.Provider>,
    inApp(store),
  );
  return { onSelectAddress, goBack };
}

const cards = () => screen.getAllByLabelText('Card de endereço');

test('each address says what its delivery costs, and only those with delivery can be chosen', () => {
  const addresses = [
    address('paga', { precoEntrega: 7.5, isDisponivel: true }),
    address('longe', { precoEntrega: 3, isDisponivel: false }),
    address('livre', { precoEntrega: 0, isDisponivel: true }),
  ];
  const { onSelectAddress, goBack } = show({ addresses, selectedAddress: addresses[2] });

  const [free, paid, far] = cards();
  if (!free || !paid || !far) throw new Error('A card is missing');
  expect(within(free).getByText('grátis')).toBeTruthy();
  expect(within(paid).getByText('R$ 7,50')).toBeTruthy();
  expect(within(far).getByText('sem entrega')).toBeTruthy();
  expect(within(paid).getByText('Rua Paga, 12')).toBeTruthy();
  expect(within(paid).getByText('Barra, Salvador-BA')).toBeTruthy();

  fireEvent.press(far);
  fireEvent.press(screen.getAllByLabelText('Opções do endereço de entrega')[2] as never);
  expect(screen.getByText('editar endereço')).toBeTruthy();
  expect(screen.queryByText('remover endereço')).toBeNull();
  expect(onSelectAddress).not.toHaveBeenCalled();

  fireEvent.press(paid);
  expect(onSelectAddress).toHaveBeenCalledWith(addresses[0]);
  expect(goBack).toHaveBeenCalled();
});

test('a place shows where orders are picked up, if they can be', () => {
  show({});
  expect(screen.getByText('Cantina Dona Nice')).toBeTruthy();
  expect(screen.getByText('Rua Marques de Caravelas, 210')).toBeTruthy();
  expect(screen.getByText('Barra, Salvador-BA, 40140-040')).toBeTruthy();
  screen.unmount();

  show({ place: { ...place, aceitaRetiradaPedido: false } });
  expect(screen.queryByText('Cantina Dona Nice')).toBeNull();
  expect(screen.getByText('Você ainda não tem endereços de entrega cadastrados.')).toBeTruthy();
});
