import { phone } from '@/platform/phone';
import { registerProductClick } from './registerProductClick';

beforeEach(() => {
  phone.records.analytics = [];
});

const product = { _id: 'd1', place: { _id: 'b1' }, nome: 'Pão', preco: 2, isPromocao: false };

test.each([
  [{ ...product, precoAntigo: 0 }, {}],
  [
    { ...product, precoAntigo: 3, cashback: { active: true, percentage: 5 } },
    { precoAntigo: 3, cashback: { active: true, percentage: 5 } },
  ],
])('%j is clicked with no more than it has', async (clicked, extra) => {
  registerProductClick({
    product: clicked as never,
    positionInList: 2,
    location: 'PADARIA do BAIRRO',
    listType: 'PLACE_SEARCH',
    listName: 'pães DOCES',
  });
  const params = {
    location: 'Padaria Do Bairro',
    searchTerm: undefined,
    positionInList: 2,
    listName: 'Pães doces',
    listType: 'PLACE_SEARCH',
    product: { id: 'd1', placeId: 'b1', nome: 'Pão', preco: 2, isPromocao: false, ...extra },
  };
  expect(phone.records.analytics).toEqual([expect.objectContaining({ name: 'Product Clicked', params })]);
});
