import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import type { PlaceProduct, PlaceRecord } from '@/records';
import { inApp } from '@/testing/inApp';
import { ProductCard } from './ProductCard';
import { ProductCarousel } from './ProductCarousel';

const productsNamed = (count: number) =>
  Array.from({ length: count }, (_, at) => ({ _id: `d${at}`, nome: `Pão ${at}`, preco: 2 }) as PlaceProduct);

const navigate = jest.fn();
const push = jest.fn();
/** The screen has the focus until it has opened another one above. */
const isFocused = () => push.mock.calls.length === 0;

/** Resolves when the tiles beyond the screen's edge are there, too. */
async function show(props: Partial<ComponentProps<typeof ProductCarousel>>) {
  render(
    <NavigationContext.Provider value={{ navigate, push, isFocused } as never}>
      <ProductCarousel
        products={[]}
        boldTitle="promoções"
        listName="Promoção"
        clickSourceList="PLACE_PROFILE"
        comesFromPlacePage
        {...props}
      />
    </NavigationContext.Provider>,
    inApp(),
  );
  await act(async () => {});
}

test.each([
  { count: 0, tiles: 0, link: false, lastTile: false },
  { count: 14, tiles: 14, link: false, lastTile: false },
  { count: 15, tiles: 15, link: true, lastTile: false },
  { count: 16, tiles: 15, link: true, lastTile: true },
  { count: 3, isSeeMoreVisible: true, tiles: 3, link: true, lastTile: false },
])('of $count products $tiles are tiles', async ({ count, isSeeMoreVisible, tiles, link, lastTile }) => {
  await show({ products: productsNamed(count), isSeeMoreVisible });
  expect(screen.queryAllByText(/^Pão/)).toHaveLength(tiles);
  expect(screen.queryAllByText('ver mais')).toHaveLength(link ? 1 : 0);
  expect(screen.queryAllByText('Ver mais')).toHaveLength(lastTile ? 1 : 0);
});

test('a product without a place opens at the one whose screen shows it', async () => {
  const place = { _id: 'b1' } as PlaceRecord;
  await show({ products: productsNamed(2), place, listType: 'PLACE_PROFILE', viewAux: 'PLACE_PROMOCAO' });
  fireEvent.press(screen.getByText('Pão 1'));
  expect(navigate).toHaveBeenCalledWith('productRoutes', {
    screen: 'product',
    params: expect.objectContaining({ place, viewSource: 'PLACE_PROFILE', viewPosition: 2, viewAux: 'PLACE_PROMOCAO' }),
  });
});

test('a double press opens one screen above', async () => {
  await show({ products: productsNamed(1), navigationMethod: 'push' });
  fireEvent.press(screen.getByText('Pão 0'));
  fireEvent.press(screen.getByText('Pão 0'));
  expect(push).toHaveBeenCalledTimes(1);
});

test.each<[string, Partial<PlaceProduct>, string[]]>([
  ['a promotion', { isPromocao: true, precoAntigo: 4 }, ['-50%', 'R$ 4,00']],
  ['one with free delivery', { isPromocao: true, precoAntigo: 4, hasFreeDelivery: true }, ['R$ 4,00']],
  ['a seasonal one by weight', { isSazonal: true, precoAntigo: 4, isPesavel: true }, ['-50%', 'venda por peso']],
  ['an old price alone', { precoAntigo: 4 }, []],
])('%s', (_, members, texts) => {
  const product = { ...productsNamed(1)[0]!, ...members };
  render(<ProductCard product={product} index={0} />);
  const shown = ['-50%', 'R$ 4,00', 'venda por peso'].filter((text) => screen.queryByText(text));
  expect(shown).toEqual(texts);
});
