import type { Id, PlaceProduct } from '@/records';
import { dataOf } from '@/services/dataOf';
import { ImgProduto } from '@/services/images';
import { Requests } from '@/services/requests';
import { useReportedQuery } from '@/store/useReportedQuery';

const GET_PRODUCT = 'GET_PRODUCT';

/** A product as its own screen shows it. */
export type LoadedProduct = PlaceProduct & { productImageURI: string };

const byCharacterCode = <Named extends { nome: string }>(one: Named, other: Named): number =>
  one.nome < other.nome ? -1 : Number(one.nome > other.nome);

async function getProduct(productId: Id, placeId: Id): Promise<LoadedProduct> {
  const reply = await Requests.getProdutoDataById(productId, placeId);
  const product = dataOf(reply, (data) => Array.isArray((data as PlaceProduct | undefined)?.variacoes));
  const { imagem, variacoes = [] } = product;
  return {
    ...product,
    variacoes: variacoes.map((variation) => ({ ...variation, opcoes: [...variation.opcoes].sort(byCharacterCode) })),
    productImageURI: imagem?.publicId ? ImgProduto(imagem.publicId, imagem.version) : '',
  };
}

/** A product with all that can be chosen about it, read anew by every screen that opens it. */
export function useProductGetProduct(productId: Id, placeId: Id) {
  const { data, isFetching, isError, refetch } = useReportedQuery({
    queryKey: [GET_PRODUCT, productId, placeId],
    queryFn: () => getProduct(productId, placeId),
    step: 'useProductGetProduct.getProduct()',
    code: 74,
    gcTime: 0,
    // A new copy would sweep away what the person has chosen so far.
    staleTime: Number.POSITIVE_INFINITY,
  });
  return { product: data, productLoading: isFetching, productError: isError, getProduct: refetch };
}
