import type { Cart, DeliveryAddress, Id, Usuario } from '@/records';
import type { RootState } from './index';

/** A guest may have a `usuario` too, with nothing but `hints`. */
export const selectSignedInUsuario = ({ auth }: RootState): Usuario | null =>
  auth.usuario?._id ? (auth.usuario as Usuario) : null;

/** The address that requests may be sent for. The store holds `{}` while the chosen address's city is not served. */
export const selectDeliveryAddress = ({ location }: RootState): DeliveryAddress | null =>
  location.destinoEntrega?.municipio?._id ? location.destinoEntrega : null;

/** The open cart, if it is the cart of that place: the store may still hold another place's. */
export const selectCarrinhoOfPlace =
  (placeId: Id | undefined) =>
  ({ places }: RootState): Partial<Cart> | null =>
    placeId && places.carrinho?.place?._id === placeId ? places.carrinho : null;
