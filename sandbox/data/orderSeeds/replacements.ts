/*
 * Builds orders whose products are being gathered while something has run out. open() makes the
 * variants with suggestions from shared prices, a card payment and the lines that are left; the
 * two entries after them are written out in full. Missing, cancelled and added products become
 * lines numbered from 900010 up, in ranges that must not overlap.
 */
import type { ProductQuantityExchange, ProductSuggestion, ProposedProduct } from '../../../src/records/order';
import type { Database } from '../../server/database.ts';
import { idOf } from '../../server/ids.ts';
import { MINUTE, SECOND, timeAt } from '../../server/time.ts';
import { productsOf } from '../products.ts';
import type { StoredPlace } from '../town.ts';
import { type Item, type OrderSeed, orderLines } from './orderFrom.ts';

/** 50 reais of products are left of 59; delivery 5 and a fee of 10 % come on top. */
const LEFT: Item[] = ['Tábua de frios da cantina', 'Caldo verde 300 ml', 'Pudim de leite'];
/**
 * Written out, not calculated: 50 + 5 is 55, and 10 % on top makes 60.5; before, 59 + 5 was 64 and
 * came to 70.4. orderFrom() lets these replace its own results, so a change to LEFT or to a price
 * in the menu means working them out again.
 */
const FEES = {
  deliveryPrice: 5,
  precoProdutos: 50,
  precoTotal: 60.5,
  isTaxService: true,
  taxServiceInfo: { type: 'PERCENTAGE', value: 10 },
  priceBeforeSeparation: 70.4,
  paymentDiff: { priceBeforeSeparation: 70.4 },
} satisfies Partial<OrderSeed>;

const CHEAP = 'Bolinho de feijoada';
const DEAR = 'Torta de frango';

type Missing = { item: Item; proposals: (string | (Partial<ProposedProduct> & { nome: string }))[] };

function suggestionsOf(db: Database, place: StoredPlace, missing: Missing[], first: number): ProductSuggestion[] {
  const menu = productsOf(db, place._id);
  // The missing item has to be on the menu, as orderLines() throws otherwise, whereas a proposal
  // with an unknown name is dropped without an error.
  return missing.map(({ item, proposals }, at) => ({
    product: { ...orderLines(db, place, [item], first + at)[0]!, isDisponivel: false },
    productsSuggested: proposals.flatMap((proposal) => {
      const members = typeof proposal === 'string' ? { nome: proposal } : proposal;
      const product = menu.find(({ nome }) => nome === members.nome);
      if (!product) return [];
      const { _id, imagem, preco, isPesavel, multipleForSaleInGram } = product;
      // The proposal's own members come last and win: Bufê por quilo gets 250 for
      // multipleForSaleInGram whatever the product says.
      return [{ _id, imagem, preco, ...(isPesavel && { isPesavel, multipleForSaleInGram }), ...members }];
    }),
  }));
}

function exchangedQuantity(db: Database, place: StoredPlace): ProductQuantityExchange[] {
  // The line is for one portion, so doubling its total gives the old price for two: 8 now means 16
  // before.
  return orderLines(db, place, ['Caldo verde 300 ml'], 900210).map(({ _id, nome, imagem, precoTotal }) => ({
    _id,
    nome,
    imagem,
    oldValues: { preco: precoTotal * 2, quantidade: 2 },
    newValues: { preco: precoTotal, quantidade: 1 },
  }));
}

/** Orders of which something is missing, most of them with proposals to choose from. */
export function ordersWithMissingProducts(db: Database): OrderSeed[] {
  const place = db.places.get(idOf('b1', 1));
  const [address] = db.addresses.where(({ usuarioId }) => usuarioId === idOf('a1', 1));
  // The address is needed just for this check; orderFrom() gives null under the same condition.
  if (!place || !address) return [];
  const oneMissing: Missing[] = [{ item: ['Água mineral 500 ml', 3], proposals: [CHEAP, DEAR] }];
  const card: Partial<OrderSeed> = {
    formaPagamento: 'GATEWAY',
    isOnlinePayment: true,
    creditCardId: idOf('f2', 3),
    pagamentoOnline: { siglaCartao: 'ELO_CREDITO', lastNumber: '6610' },
  };

  // Members come last, so a variant can replace a shared value, and an explicit undefined takes
  // the card off, as in orders 3 and 4. Missing lines are numbered 10 apart per order (900010,
  // 900020), which leaves room for ten items each. The number must be a single digit to fit the
  // code.
  const open = (number: number, missing: Missing[], members: Partial<OrderSeed> = {}): OrderSeed => ({
    codigo: `TROC0${number}`,
    status: 'EM_SEPARACAO',
    ago: (40 + number) * MINUTE,
    items: LEFT,
    ...FEES,
    ...card,
    whenProductIsLacking: 'SUGGEST',
    isToSeparator: true,
    separateOrderId: idOf('e4', 10 + number),
    hasBriselAccess: true,
    isSuggestionAvailableToUser: true,
    hasUserConfirmedSuggestion: false,
    productsSuggestions: suggestionsOf(db, place, missing, 900000 + number * 10),
    suggestedAt: timeAt(db.seededAt),
    suggestionExpiresAt: timeAt(db.seededAt, 10 * MINUTE),
    ...members,
  });

  // Order 5 has nothing left: 0 for products, 5 for delivery and a fee of 0.5 make 5.5. Order 6
  // has 20 seconds for its proposals instead of 10 minutes. PEND01 and FALT01 go without FEES, so
  // orderFrom() calculates their prices.
  return [
    open(1, oneMissing),
    open(
      2,
      [
        {
          item: ['Água mineral 500 ml', 2],
          proposals: [{ nome: 'Refrigerante de guaraná lata 350 ml', qtdEstoque: 2 }],
        },
        { item: 'Pão de alho', proposals: [{ nome: 'Bufê por quilo', multipleForSaleInGram: 250 }, CHEAP] },
      ],
      {
        hasProductsSuggestionsWeighableWarning: true,
        productsQuantityExchanged: exchangedQuantity(db, place),
        productsAddedBySeparator: orderLines(db, place, ['Pimenta da casa'], 900200),
      },
    ),
    open(3, oneMissing, {
      formaPagamento: 'DINHEIRO',
      isOnlinePayment: false,
      creditCardId: undefined,
      pagamentoOnline: undefined,
      valorParaTroco: 100,
    }),
    open(4, [{ item: ['Água mineral 500 ml', 3], proposals: [DEAR] }], {
      formaPagamento: 'GOOGLE_PAY_CARTEIRAS_DIGITAIS',
      creditCardId: undefined,
      pagamentoOnline: undefined,
    }),
    open(
      5,
      [...LEFT, ['Água mineral 500 ml', 3] satisfies Item].map((item) => ({ item, proposals: [] })),
      { produtos: [], precoProdutos: 0, precoTotal: 5.5 },
    ),
    open(6, oneMissing, { suggestionExpiresAt: timeAt(db.seededAt, 20 * SECOND) }),
    open(7, oneMissing, { serverOnly: { confirmationMessage: 'O estabelecimento já fechou a sua sacola' } }),
    {
      codigo: 'PEND01',
      status: 'EM_SEPARACAO',
      ago: 39 * MINUTE,
      whenProductIsLacking: 'SUGGEST',
      isToSeparator: true,
      orderNeedsChanges: true,
    },
    {
      codigo: 'FALT01',
      status: 'EM_SEPARACAO',
      ago: 50 * MINUTE,
      items: [
        'Frango ensopado da Nice',
        'Carne de panela com legumes',
        'Espaguete à bolonhesa',
        'Salada da horta',
        'Farofa de manteiga',
        'Vinagrete',
        'Pimenta da casa',
        'Arroz branco',
        ['Água mineral 500 ml', 2],
        'Suco de cajá 400 ml',
        'Pudim de leite',
        ['Brigadeiro da casa', 4],
      ],
      productsCanceled: orderLines(db, place, ['Feijão extra', ['Pão de alho', 2]], 900100),
      hasProductCanceled: true,
      whenProductIsLacking: 'SUGGEST',
      isToSeparator: true,
    },
  ];
}
