import { isAboveStock } from '@/catalogue/products/productRules';
import { ATIVO } from '@/config/constants';
import { toCents } from '@/helpers';
import type { Cart, CartProduct, Coupon, PlaceRecord } from '@/records';

const isUnavailable = (line: CartProduct): boolean =>
  line.isDisponivel === false ||
  line.hasVariacaoOrOpcaoIndisponivel === true ||
  (line.produtoStatus === ATIVO && isAboveStock(line));

/** Whether a line can't be bought any more as it stands. */
export const hasUnavailableProducts = ({ produtos }: Pick<Cart, 'produtos'>): boolean => produtos.some(isUnavailable);

/** The products alone have to reach the place's minimum. */
export const isMinimumOrderReached = (
  { pedidoMinimo }: Partial<PlaceRecord>,
  { precoTotal }: Pick<Cart, 'precoTotal'>,
): boolean => toCents(precoTotal) >= toCents(pedidoMinimo ?? 0);

/** The products alone have to reach the coupon's minimum as well. */
export const isWorthCoupon = (
  { precoTotal }: Pick<Cart, 'precoTotal'>,
  { minimumValueOfShoppingCart }: Partial<Coupon>,
): boolean => toCents(precoTotal) >= toCents(minimumValueOfShoppingCart ?? 0);
