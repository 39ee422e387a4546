import type { ImageSourcePropType } from 'react-native';
import type { Banner, CdnImage } from '@/records';
import { BANNERS_ACTIONS, RESET_STATE } from '../actionTypes';
import { sliceReducer } from './sliceReducer';

/** A banner of the server, or the app's own cashback banner with a picture shipped with the app and no `sigla`. */
export type HomeBanner = Omit<Banner, 'sigla' | 'imagem'> & {
  sigla?: string;
  imagem: CdnImage | { src: ImageSourcePropType };
};

type BannersState = { locationBanners: HomeBanner[] };

const initialState = (): BannersState => ({ locationBanners: [] });

export const bannersReducer = sliceReducer(initialState, {
  [BANNERS_ACTIONS.SET_BANNERS]: 'locationBanners',
  [RESET_STATE]: initialState,
});
