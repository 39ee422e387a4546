import { SIGLA_PIX } from '@/config/constants';
import type { CartDelivery, FinalizeCartPayload, LatitudeLongitude, WhenProductIsLacking } from '@/records';
import type { CartOrder } from '../order';

/** What an order needs that the cart does not know. */
type Circumstances = LatitudeLongitude & {
  fingerprint?: string;
  clearSaleSessionId?: string;
  whenProductIsLacking: WhenProductIsLacking;
};

function deliveryOf({ isDelivery, address }: CartOrder): CartDelivery {
  if (!isDelivery) return { isRetirada: true, preco: 0, endereco: null };
  if (!address) throw new Error('There is no address to deliver to');
  return { endereco: address, preco: address.precoEntrega ?? 0, isRetirada: false };
}

/** Members without a value are left out of the request. */
export function payloadOf(order: CartOrder, circumstances: Circumstances): FinalizeCartPayload {
  const { cart, place, payment, changeValue, bill, observacao, coupon, delivery } = order;
  const { fingerprint, latitude, longitude, whenProductIsLacking, clearSaleSessionId } = circumstances;
  return {
    carrinhoId: cart._id,
    entrega: deliveryOf(order),
    // The server takes an order with nothing left to pay as one that is paid already.
    formaPagamento: bill.total === 0 ? SIGLA_PIX : payment.sigla,
    valorParaTroco: payment.sigla ? changeValue : 0,
    observacao,
    cartaoId: payment.cartao?._id ?? '',
    fingerprint,
    latitude,
    longitude,
    isSemContato: false,
    useCashback: bill.cashbackValue > 0,
    couponId: coupon?._id ?? '',
    promotionalCampaignId: coupon?.promotionalCampaignId ?? '',
    whenProductIsLacking: place.isSeparatorActive ? whenProductIsLacking : undefined,
    clearSaleSessionId,
    fundingSource: payment.fundingSource,
    nonce: payment.nonce,
    scheduleDelivery: delivery.scheduleDelivery,
  };
}
