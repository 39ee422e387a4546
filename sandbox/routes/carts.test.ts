/*
 * Tests the cart routes over HTTP against a sandbox started anew for each test. Requests go out as
 * the person '0001', while `sandbox.db` gives direct access to the stored records, to find
 * products and to change price, stock or status behind the app's back. Most tests read a cart,
 * change it through a route and compare totals or line counts, which rest on the seeded carts: 12
 * lines at place 1 and one line at place 15.
 */
import type { AddProductPayload, Cart, LatestShoppingCarts, RepeatOrderResult } from '../../src/records/cart';
import type { Variation } from '../../src/records/product';
import type { StoredProduct } from '../data/products.ts';
import { idOf } from '../server/ids.ts';
import { type Sandbox, startSandbox } from '../server/index.ts';
import { askAs } from '../testing.ts';

let sandbox: Sandbox;
beforeEach(async () => {
  sandbox = await startSandbox();
});
afterEach(() => sandbox.close());

const ANA = idOf('a1', 1);
const place = (number: number) => idOf('b1', number);
const ana = (method: string, path: string, body?: unknown) => askAs(sandbox, '0001', method, path, body);

const productAt = (number: number, nome: string): StoredProduct => {
  const product = sandbox.db.products.find((one) => one.placeId === place(number) && one.nome === nome);
  if (!product) throw new Error(`No product "${nome}"`);
  return product;
};

/**
 * Builds the payload from the stored product, keeping only the options named. Groups left without
 * an option are dropped, so a missing choice reaches the server as a missing group, not as an
 * empty one.
 */
const add = (product: StoredProduct, quantidade: number, options: string[] = []) => {
  const variacoes = product.variacoes
    .map((one): Variation => ({ ...one, opcoes: one.opcoes.filter(({ nome }) => options.includes(nome)) }))
    .filter(({ opcoes }) => opcoes.length);
  // No `carrinhoId` is sent: the server then uses the person's cart at the product's place, or
  // opens one.
  const payload: Partial<AddProductPayload> = { produtoId: product._id, variacoes, quantidade, observacao: '' };
  return ana('POST', '/carrinhos/addProduto', payload);
};

/**
 * This route answers with the bare cart, whereas the routes that change a cart wrap it in `data`.
 */
const cartAt = async (number: number) =>
  (await ana('GET', `/carrinhos/place/${place(number)}/usuario/${ANA}?shouldFetchAddress=true`))
    .body as unknown as Cart;

it.each([
  {
    of: 'options that add up',
    nome: 'Filé à parmegiana',
    options: ['Queijo parmesão', 'Ovo frito'],
    quantidade: 2,
    total: 106.8,
  },
  {
    of: 'the dearest option alone',
    nome: 'Lasanha de dois sabores',
    options: ['Quatro queijos', 'Camarão'],
    quantidade: 1,
    total: 52.9,
  },
  { of: 'a weight', nome: 'Bufê por quilo', options: [], quantidade: 0.75, total: 52.43 },
  { of: 'many cents', nome: 'Bolinho de feijoada', options: [], quantidade: 7, total: 27.93 },
])('a line costs what $of costs', async ({ nome, options, quantidade, total }) => {
  // The route appends new lines, so the last line is the one just added.
  await add(productAt(1, nome), quantidade, options);
  expect((await cartAt(1)).produtos.at(-1)).toMatchObject({ nome, quantidade, precoTotal: total });
});

it.each([
  { why: 'a required choice is missing', nome: 'Frango ensopado da Nice', options: [] },
  {
    why: 'there are too many options',
    nome: 'Filé à parmegiana',
    options: ['Queijo parmesão', 'Ovo frito', 'Bacon crocante', 'Manjericão fresco'],
  },
  { why: 'an option has run out', nome: 'Monte sua massa', options: ['Talharim', 'Palmito'] },
  { why: 'the product has run out', nome: 'Galinha caipira ao molho pardo', options: ['Aipim frito'] },
])('nothing is added when $why', async ({ nome, options }) => {
  // A refusal comes as `r: false` with a message in the body, so the body is checked here, not the
  // status. The line count then shows that nothing was stored on the way.
  expect((await add(productAt(1, nome), 1, options)).body).toMatchObject({ r: false, errors: [expect.any(String)] });
  expect((await cartAt(1)).produtos).toHaveLength(12);
});

it('a cart takes no products of another place', async () => {
  const product = productAt(1, 'Pudim de leite');
  // Cart of place 15, product of place 1: the two ids contradict each other on purpose, and
  // neither cart may grow.
  const body = { carrinhoId: (await cartAt(15))._id, produtoId: product._id, variacoes: [], quantidade: 1 };
  expect((await ana('POST', '/carrinhos/addProduto', body)).body.r).toBe(false);
  expect([(await cartAt(1)).produtos.length, (await cartAt(15)).produtos.length]).toEqual([12, 1]);
});

it('a reply can be lost after the work was done', async () => {
  // The rule cuts the reply only after the route has run, so the request throws although the cart
  // now has 12 + 1 lines.
  sandbox.rules.add({ path: '/carrinhos/addProduto', drop: 'done' });
  await expect(add(productAt(1, 'Pudim de leite'), 1)).rejects.toThrow();
  expect((await cartAt(1)).produtos).toHaveLength(13);
});

it('a cart knows its savings, its cashback and when the delivery becomes free', async () => {
  expect(await cartAt(1)).toMatchObject({ precoTotal: 48.5, totalValueCashback: 2.5, quantidadeProdutos: 12 });
  expect((await cartAt(1)).addresses[0]).toMatchObject({ precoEntrega: 8, isDisponivel: true });
  const { data } = (await add(productAt(1, 'Tiramisù'), 2)).body as { data: Cart };
  // Two at 19.9 lift the total from 48.5 to 88.3; with the 8 saved, the old total is 96.3. At that
  // total the delivery fee of 8 falls to 0 and stays visible as `precoAntigo`.
  expect(data).toMatchObject({ precoTotal: 88.3, totalDiscount: 8, precoTotalAntigo: 96.3 });
  expect(data.addresses[0]).toMatchObject({ precoEntrega: 0, precoAntigo: 8 });
});

it('no more goes into a cart than the place has, and open carts follow its stock', async () => {
  const rice = productAt(17, 'Arroz arbóreo 500 g');
  expect((await add(rice, 2)).body.r).toBe(true);
  // Each request asks for only 2, but the line already in the cart counts too, which makes 4.
  expect((await add(rice, 2)).body).toMatchObject({ r: false });
  expect((await add(productAt(17, 'Lentilha 500 g'), 40)).body.r).toBe(true);
  // Written straight into the stored product. The open line keeps its quantity of 2 and merely
  // reports the new stock of 1; the lentils, which took 40, report no stock control.
  rice.qtdEstoque = 1;
  const [line, endless] = (await cartAt(17)).produtos;
  expect(line).toMatchObject({ quantidade: 2, produtoControlaEstoque: true, produtoQtdEstoque: 1 });
  expect(endless?.produtoControlaEstoque).toBeUndefined();
});

it('lines change, disappear and leave an empty cart behind; nobody touches the cart of another person', async () => {
  const cart = await cartAt(15);
  const change = { carrinhoId: cart._id, produtoCarrinhoId: cart.produtos[0]?._id };
  // The ids are right but belong to the cart of '0001', so '0002' is told no.
  expect(
    (await askAs(sandbox, '0002', 'POST', '/carrinhos/alterQuantidade', { ...change, quantidade: 9 })).body.r,
  ).toBe(false);
  // The empty `variacoes` means no change of options: the line must still hold 'Pouca' afterwards.
  const edited = await ana('POST', '/carrinhos/editar-pedido', {
    ...change,
    quantidade: 3,
    variacoes: [],
    observacao: 'Bem quente',
  });
  expect((edited.body.data as Cart).produtos[0]).toMatchObject({
    quantidade: 3,
    observacao: 'Bem quente',
    variacoes: [{ opcoes: [{ nome: 'Pouca' }] }],
  });
  // Quantity 0 removes the last line but not the cart, which answers with the same `_id`.
  const emptied = await ana('POST', '/carrinhos/alterQuantidade', { ...change, quantidade: 0 });
  expect(emptied.body.data).toMatchObject({ _id: cart._id, quantidadeProdutos: 0, precoTotal: 0 });
  const latest = (await ana('GET', `/carrinhos/latest-shopping-carts?deliveryAddressId=${idOf('a2', 1)}`)).body;
  // Order matters here: the route sorts by last change, newest first.
  expect((latest.data as LatestShoppingCarts).shoppingCarts.map((one) => one.place._id)).toEqual([place(1), place(11)]);
});

it('only an address that the place serves is taken', async () => {
  const cart = await cartAt(1);
  const choose = async (number: number) =>
    (await ana('PUT', `/carrinhos/${cart._id}`, { addressId: idOf('a2', number) })).status;
  expect([await choose(3), await choose(6)]).toEqual([200, 422]);
});

it('a repeated order fills the cart and tells what has changed since', async () => {
  const order = sandbox.db.orders.find(({ codigo }) => codigo === 'RESU01');
  const repeat = async () =>
    (await ana('POST', '/carrinhos/repetir-pedido', { pedidoId: order?._id })).body.data as RepeatOrderResult;
  expect(await repeat()).toEqual({ hasLimitedPromotionalProductRemoved: false });
  // The order brings three lines on top of the seeded 12.
  expect((await cartAt(1)).produtos).toHaveLength(15);

  // One product gets dearer and another runs out between the two repeats, so that each shows up in
  // its own list of differences.
  productAt(1, 'Feijoada completa').preco = 41.9;
  productAt(1, 'Suco de cajá 400 ml').status = 'EM_FALTA';
  const { diffs } = await repeat();
  expect(diffs).toMatchObject({
    preco: [{ antes: { nome: 'Feijoada completa', preco: 38.9 }, depois: { preco: 41.9 } }],
    disponibilidade: [{ nome: 'Suco de cajá 400 ml' }],
    estoque: [],
  });
  // Still 15, not 18: a second repeat must not stack the same three lines again.
  expect(diffs?.cart.produtos).toHaveLength(15);
});
