import { screen } from '@testing-library/react-native';
import type { PlaceCategory } from '@/records';
import { signedInStore } from '@/store/testing/signedInStore';
import { openMarketplace } from '@/testing/marketplace';
import { showScreen } from '@/testing/showScreen';
import { PlaceMarketCategories } from './PlaceMarketCategories';

test('a category that is called like the promotions stands among the others', async () => {
  const sandbox = await openMarketplace();
  const { store } = signedInStore(sandbox);
  const categories = ['PROMOÇÃO', 'PADARIA', 'PROMOÇÃO'].map((title, at) => ({ _id: `${at}`, title }) as PlaceCategory);
  showScreen(store, <PlaceMarketCategories />, { categories, place: { _id: 'a', nomeExibicao: 'Mercado' } });
  expect(screen.getAllByText(/^(padaria|promoção)$/).map(({ props }) => props.children)).toEqual([
    'padaria',
    'promoção',
  ]);
  await sandbox.close();
});
