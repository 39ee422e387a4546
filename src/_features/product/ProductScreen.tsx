import { useState } from 'react';
import { PageWrapper } from '@/_components';
import { useRouteParams } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppSelector } from '@/store';
import { selectProductOnCart } from '@/store/selectors';
import { ProductPage } from './ProductPage';
import { useProductGetProduct } from './queries/product';

/** One product of one place, to be put into its cart or changed there. */
export function ProductScreen() {
  const params = useRouteParams(Routes.product);
  const openPlace = useAppSelector(({ places }) => places.place);
  // Kept from the start: the person may open another place above this screen, and the product stays at its own.
  const [place] = useState(params.place ?? openPlace);
  const { product, productToBeEdited } = params;
  const loaded = useProductGetProduct(product?._id ?? productToBeEdited?.productId ?? '', place?._id ?? '');
  const line = useAppSelector(selectProductOnCart(place?._id, productToBeEdited?._id ?? product?._id ?? ''));
  const isEditingProduct = place?.isUniqueBaseActive ? line !== undefined : productToBeEdited !== undefined;
  return (
    <PageWrapper
      barTitle={isEditingProduct ? 'Editar produto' : 'Detalhes do item'}
      chevronDirection="left"
      loading={loaded.productLoading}
      error={loaded.productError}
      handleReload={() => loaded.getProduct()}
    >
      {loaded.product && place && (
        <ProductPage
          params={params}
          place={place}
          product={loaded.product}
          line={line}
          isEditingProduct={isEditingProduct}
        />
      )}
    </PageWrapper>
  );
}
