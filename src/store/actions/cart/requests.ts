import type { ApiResponse, Cart, CartAnalytics, CartProduct, Id, PlaceProduct, Variation } from '@/records';
import { isRefused } from '@/services/http/client';
import { Requests } from '@/services/requests';
import { afterPresses, type CartWish, lineOf } from '../../slices/placeCart';

export type CartChange = Exclude<CartWish, { kind: 'read' }>;

export type CartRequest = {
  send(): Promise<ApiResponse<Cart> | undefined>;
  /** For when the reply is lost: whether a cart read afterwards is as was asked for. */
  isDoneIn(cart: Partial<Cart>): boolean;
  /** The name under which a failure is reported. */
  action: 'addProdutoCarrinho' | 'editCarrinho' | 'alterProdutoQuantidade' | 'removerCarrinho';
  added?: { product: PlaceProduct; quantidade: number; analytics: CartAnalytics };
};

const quantityHeld = ({ produtos = [] }: Partial<Cart>, productId: Id): number =>
  produtos.reduce((sum, { produtoId, quantidade }) => (produtoId === productId ? sum + quantidade : sum), 0);

type Addition = Omit<Extract<CartWish, { kind: 'add' }>, 'kind' | 'id' | 'dueAt' | 'settle' | 'outcome'>;

function addition(cart: Partial<Cart>, { product, ...addition }: Addition): CartRequest {
  // Weights have at most three decimals.
  const wanted = quantityHeld(cart, product._id) + addition.quantidade - 0.0005;
  return {
    action: 'addProdutoCarrinho',
    added: { product, ...addition },
    isDoneIn: (now) => quantityHeld(now, product._id) >= wanted,
    send: () =>
      Requests.addProdutoCarrinho({
        carrinhoId: cart._id ?? '',
        produtoId: product._id,
        ...addition,
        shouldFetchAddress: true,
      }),
  };
}

const optionsIn = (variations: Variation[]) =>
  String(variations.flatMap(({ opcoes }) => opcoes.map(({ _id }) => _id)).sort());
const optionsHeld = ({ variacoes = [] }: Partial<CartProduct>) =>
  String(variacoes.flatMap(({ opcoes }) => opcoes.map(({ produtoOpcaoId }) => produtoOpcaoId)).sort());

type LineChange = { variacoes?: Variation[]; quantidade?: number; observacao?: string; analytics?: CartAnalytics };

function lineChange(
  { _id: carrinhoId = '' }: Partial<Cart>,
  line: Partial<CartProduct>,
  change: LineChange,
): CartRequest {
  const { _id: produtoCarrinhoId = '', quantidade: quantityNow = 0, observacao: noteNow = '' } = line;
  const { variacoes = [], quantidade = quantityNow, observacao = noteNow, analytics } = change;
  return {
    action: analytics ? 'editCarrinho' : 'alterProdutoQuantidade',
    isDoneIn({ produtos }) {
      const now = lineOf(produtos, produtoCarrinhoId);
      if (!now || quantidade === 0) return !now && quantidade === 0;
      const hasOptions = variacoes.length === 0 || optionsHeld(now) === optionsIn(variacoes);
      return hasOptions && now.quantidade === quantidade && (now.observacao ?? '') === observacao;
    },
    send: () =>
      analytics
        ? Requests.editCarrinho({ carrinhoId, produtoCarrinhoId, variacoes, quantidade, observacao, analytics })
        : Requests.alterProdutoQuantidadeCarrinho({ carrinhoId, produtoCarrinhoId, quantidade }),
  };
}

const emptied = (cart: Partial<Cart>, cartId: Id, isGone?: boolean): CartRequest => ({
  action: 'removerCarrinho',
  isDoneIn: ({ _id }) => _id !== cartId,
  async send() {
    // A server that holds no such cart may refuse to remove it.
    const reply = await Requests.removerCarrinho(cartId).catch((failure) => {
      if (!isGone || !isRefused(failure)) throw failure;
    });
    // Any other reply is a yes, also an empty one.
    if (reply?.r === false && !isGone) return reply;
    const { _id, ...others } = cart;
    return { r: true, data: { ...others, produtos: [], quantidadeProdutos: 0, precoTotal: 0 } as unknown as Cart };
  },
});

/** What has to be sent so that the cart becomes what the person wants; nothing when it is that already. */
export function requestFor(cart: Partial<Cart>, wish: CartChange, isGone?: boolean): CartRequest | undefined {
  if (wish.kind === 'empty') return cart._id ? emptied(cart, cart._id, isGone) : undefined;
  if (wish.kind === 'add') {
    const { product, variacoes, quantidade, observacao, analytics } = wish;
    return addition(cart, { product, variacoes, quantidade, observacao, analytics });
  }
  if (wish.kind === 'line') {
    const line = lineOf(cart.produtos, wish.lineId);
    // A line that is gone needs neither a removal nor a note.
    return line || wish.quantidade ? lineChange(cart, line ?? { _id: wish.lineId }, wish) : undefined;
  }

  const { product, presses, analytics } = wish;
  const line = lineOf(cart.produtos, product._id);
  const { quantity } = afterPresses(line?.quantidade ?? 0, product, presses);
  if (quantity === (line?.quantidade ?? 0)) return undefined;
  const observacao = wish.observacao || line?.observacao || '';
  if (line) return lineChange(cart, line, { quantidade: quantity, observacao, analytics });
  const { location, viewSource, viewPosition, viewAux, categoryId, categoryName, layout } = analytics;
  return addition(cart, {
    product,
    variacoes: [],
    quantidade: quantity,
    observacao,
    analytics: {
      location,
      viewSource,
      viewPosition,
      viewAux,
      produtoCategoriaId: categoryId,
      produtoCategoriaNome: categoryName,
      layout,
    },
  });
}
