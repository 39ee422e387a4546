import { ENV } from '@/config/constants';
import type { DeliveryAddress, RemoteSwitch } from '@/records';
import { queryOptions, skipToken, useQuery } from '@/services/cache';
import { Requests } from '@/services/requests';
import { type AppDispatch, type AppThunk, useAppDispatch, useAppSelector } from '@/store';
import { sendError } from '@/store/actions/errorActions';
import { selectDeliveryAddress, selectSignedInUsuario } from '@/store/selectors';

const getIsVerticalBannersVisible =
  ({ municipioId }: DeliveryAddress): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const usuarioId = selectSignedInUsuario(getState())?._id;
    try {
      const file = await Requests.getVerticalBannersBucket(ENV);
      const { allowAll, municipioIds, usuarioIds }: RemoteSwitch = await file.json();
      if (allowAll || municipioIds.includes(municipioId)) return true;
      return usuarioId !== undefined && usuarioIds.includes(usuarioId);
    } catch (failure) {
      const step = 'get-is-vertical-banners-visible.useGetIsVerticalBannersVisible().getIsVerticalBannersVisible()';
      dispatch(sendError(`event: "${step}" \n${(failure as Error).message}`, 78));
      return false;
    }
  };

/** Read anew for each address, and kept while that address is on show. */
export const verticalBannersQuery = (address: DeliveryAddress | null, dispatch: AppDispatch) =>
  queryOptions({
    queryKey: ['VERTICAL_BANNERS', address?._id, address?.municipioId],
    queryFn: address ? () => dispatch(getIsVerticalBannersVisible(address)) : skipToken,
    staleTime: Number.POSITIVE_INFINITY,
    // Milliseconds. The answer may arrive before the code of the home does, and is kept for it so long.
    gcTime: 5000,
  });

/** Which of the two layouts the banners have. */
export function useGetIsVerticalBannersVisible() {
  const dispatch = useAppDispatch();
  const address = useAppSelector(selectDeliveryAddress);
  const { data: isVerticalBannersVisible = false, isLoading: loading } = useQuery(
    verticalBannersQuery(address, dispatch),
  );
  return { isVerticalBannersVisible, loading };
}
