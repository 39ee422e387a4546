import type { Banner } from '@/records';
import { listOf } from '@/services/dataOf';
import { latestOnly } from '@/services/latest';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { BANNERS_ACTIONS } from '../actionTypes';
import type { HomeBanner } from '../slices/banners';
import { setIsCashbackVisible, verifyIfCashbackIsVisible } from './cashbackActions';
import { isCurrentArea, selectDeliveryArea } from './deliveryArea';
import { sendError } from './errorActions';

const bannerCashback = require('@/assets/img/bannerCashback.webp');

const CASHBACK_BANNER: HomeBanner = {
  _id: 'staticCashbackBanner1473acia24a5na960kva14',
  titulo: 'staticCashbackBanner',
  imagem: { src: bannerCashback },
  isAtivo: true,
};

/** Puts the app's cashback banner first while cashback is offered. */
export const setBanners =
  (banners: Banner[]): AppThunk =>
  (dispatch, getState) => {
    const list = Array.isArray(banners) ? banners : [];
    const { isCashbackVisible } = getState().cashback;
    dispatch({ type: BANNERS_ACTIONS.SET_BANNERS, payload: isCashbackVisible ? [CASHBACK_BANNER, ...list] : list });
  };

const loads = latestOnly();

export const getBanners = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const area = selectDeliveryArea(getState());
  if (!area) return;
  const load = loads.begin();
  const isWanted = () => load.isCurrent() && isCurrentArea(getState(), area);
  try {
    const { municipioId, bairro, latitude, longitude } = area;
    const [{ r, data }, isCashbackVisible] = await Promise.all([
      Requests.getBanners(bairro, municipioId, latitude, longitude),
      dispatch(verifyIfCashbackIsVisible(municipioId)),
    ]);
    if (!r || !data || !isWanted()) return;
    const banners = listOf(data);
    dispatch(setIsCashbackVisible(isCashbackVisible));
    dispatch(setBanners(banners));
  } catch (failure) {
    dispatch(sendError(`event: "bannersActions.getBanners()" \n${(failure as Error).message}`, 73));
  }
};
