import { useRef } from 'react';
import { getPlaceLayout } from '@/catalogue/placeLayout';
import { type ProductVariationsMap, productVariationHasMinimumOptionsChecked } from '@/catalogue/products/productRules';
import type { Id, PlaceProduct } from '@/records';
import { useScreenNavigation } from '@/services/navigation';
import type { PlaceRef, ProductScreenParams } from '@/services/navigation/routeParams';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/store';
import { addProdutoCarrinho, editCarrinho, registerAddToCart } from '@/store/actions/cartActions';
import { selectCarrinhoOfPlace, selectProductQuantity, selectSignedInUsuario } from '@/store/selectors';
import { chosenVariations } from './variations/selection';

type ProductChoice = { productVariationsMap: ProductVariationsMap; quantidade: number; observacao: string };

/**
 * Changes a line only if it is still there: the pause in the typing may end after the person has emptied the cart, or
 * signed out.
 */
const editWhatIsInCart =
  (edit: Parameters<typeof editCarrinho>[0], productId: Id): AppThunk =>
  (dispatch, getState) => {
    if (selectProductQuantity(edit.placeId, productId)(getState()) > 0) dispatch(editCarrinho(edit));
  };

/** Puts a dish into its place's cart, or changes its line there, and leaves without waiting for the answer. */
export function useUpdateProductOnCart(place: PlaceRef, product: PlaceProduct, params: ProductScreenParams) {
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const usuario = useAppSelector(selectSignedInUsuario);
  const cart = useAppSelector(selectCarrinhoOfPlace(place._id));
  // Ignores a second press: the screen takes a moment to go, and its button with it.
  const isHandedOver = useRef(false);

  const analytics = {
    produtoCategoriaId: params.categoryId,
    produtoCategoriaNome: params.categoryName,
    viewSource: params.viewSource,
    viewAux: params.viewAux,
    viewPosition: params.viewPosition,
    layout: getPlaceLayout({
      isUniqueBaseActive: place.isUniqueBaseActive,
      placeLayout: place.hints?.layout,
      userHint: usuario?.hints?.placeLayout,
    }),
    location: params.isProductSuggested ? 'Produtos Sugeridos' : 'Produto',
  };

  const changeLine = (produtoCarrinhoId: string, { productVariationsMap, quantidade, observacao }: ProductChoice) => {
    const chosen = chosenVariations(product, productVariationsMap);
    // Without any variation the line would keep its options, so a choice of none is sent as variations without options.
    const variacoes = chosen.length > 0 ? chosen : product.variacoes?.map((one) => ({ ...one, opcoes: [] }));
    dispatch(editCarrinho({ placeId: place._id, produtoCarrinhoId, variacoes, quantidade, observacao, analytics }));
    dispatch(registerAddToCart(cart ?? {}, { product, quantidade, analytics }));
  };

  const updateProductOnCart = ({ productVariationsMap, quantidade, observacao }: ProductChoice) => {
    if (isHandedOver.current) return;
    // A guest stays on this screen and is asked to sign in: then the button has to work again.
    isHandedOver.current = usuario !== null;
    if (params.productToBeEdited) {
      changeLine(params.productToBeEdited._id, { productVariationsMap, quantidade, observacao });
    } else {
      const variacoes = chosenVariations(product, productVariationsMap);
      dispatch(addProdutoCarrinho({ product, variacoes, quantidade, observacao, analytics }));
    }
    if (usuario) navigation.goBack();
  };

  /**
   * Saves the note on a market's product, whose quantity is in the cart already. If the product is not in the cart, the
   * first press on "+" takes the note along.
   */
  const saveNote = ({ productVariationsMap, observacao }: Omit<ProductChoice, 'quantidade'>) => {
    const isComplete = product.variacoes?.every((one) =>
      productVariationHasMinimumOptionsChecked(one, productVariationsMap),
    );
    const variacoes = isComplete ? chosenVariations(product, productVariationsMap) : [];
    const produtoCarrinhoId = params.productToBeEdited?._id ?? product._id;
    dispatch(
      editWhatIsInCart({ placeId: place._id, produtoCarrinhoId, variacoes, observacao, analytics }, product._id),
    );
  };

  return { updateProductOnCart, saveNote };
}
