import type { Cart, CartProduct, ChosenPaymentMethod, FinalizeResult, PlaceRecord } from '@/records';
import { AnalyticsAdapter, logFirebaseEvent, sendFirebaseAnalytics } from '@/services/analytics';
import type { AppThunk } from '@/store';
import { selectSignedInUsuario } from '@/store/selectors';
import type { SentOrder } from '@/store/slices/carts';
import type { CartOrder } from './order';

/** Events of the way from a cart to its order, with what all of them tell of the cart. */
const registerCartEvent =
  (event: string, { cart, place }: Pick<CartOrder, 'cart' | 'place'>, more?: object): AppThunk =>
  (_dispatch, getState) => {
    sendFirebaseAnalytics({
      event,
      shouldSaveOnDB: true,
      params: {
        usuarioId: selectSignedInUsuario(getState())?._id,
        carrinhoId: cart._id,
        carrinhoPrecoProdutos: cart.precoTotal,
        carrinhoQtdProdutos: cart.produtos.length,
        placeId: place._id,
        ...more,
      },
    });
  };

const checkoutOf = ({ address, isDelivery }: Pick<CartOrder, 'address' | 'isDelivery'>) => ({
  entregaPreco: address?.precoEntrega,
  isRetirada: !isDelivery,
});

export const registerViewCart = (order: CartOrder) => registerCartEvent('view_cart', order);

export const registerBeginCheckout = (order: CartOrder) =>
  registerCartEvent('begin_checkout', order, checkoutOf(order));

export const registerPaymentInfo = (order: CartOrder, { nome, sigla }: ChosenPaymentMethod) =>
  registerCartEvent('add_payment_info', order, {
    ...checkoutOf(order),
    formaPagamentoNome: nome,
    formaPagamentoSigla: sigla,
  });

export function registerPurchase(order: SentOrder, { pedidoId, pedidoCodigo }: FinalizeResult) {
  const { cart, payment, address, coupon } = order;
  return registerCartEvent('purchase', order, {
    ...checkoutOf(order),
    formaPagamentoNome: payment.nome,
    formaPagamentoSigla: payment.sigla,
    pedidoId,
    pedidoCodigo,
    municipioId: address?.municipio._id,
    municipioNome: address?.municipio.nome,
    municipioUf: address?.municipio.uf,
    cupomPreco: coupon?.absoluteValue,
    hasProdutoFreteGratis: cart.hasProductWithFreeDelivery,
    hasFreteGratisApartirDe: order.hasFreeDelivery,
  });
}

export function registerCartViewed({ cart, place, bill }: CartOrder): void {
  const { entregaGratisAPartir } = place;
  AnalyticsAdapter.trackEvent('Cart Viewed', {
    id: cart._id,
    subtotal: cart.precoTotal,
    total: bill.total,
    precoEntrega: bill.deliveryPrice,
    hasProductWithFreeDelivery: cart.hasProductWithFreeDelivery,
    produtos: cart.produtos,
    placeId: place._id,
    placeNomeExibicao: place.nomeExibicao,
    ...(entregaGratisAPartir && { entregaGratisAPartir }),
  });
}

export function registerRemoveFromCart({ nomeExibicao }: PlaceRecord, line: CartProduct): void {
  logFirebaseEvent('remove_from_cart', {
    brand: nomeExibicao,
    product_name: line.nome,
    product_price: line.precoUnitario,
    quantity: line.quantidade,
  });
}

export function registerEmptyCart({ nomeExibicao }: PlaceRecord, { quantidadeProdutos }: Cart): void {
  logFirebaseEvent('empty_cart', { brand: nomeExibicao, qtd_items: quantidadeProdutos });
}
