import { stringifyQueryString } from '@/helpers';
import type { ApiResponse, Banner, Id } from '@/records';
import { client } from './client';
import { type CoordinateText, coordinates } from './coordinate';

export const bannerRequests = {
  getBanners: (
    bairro: string | undefined,
    municipioId: Id | undefined,
    latitude: CoordinateText,
    longitude: CoordinateText,
  ) => {
    const query = stringifyQueryString({
      bairro,
      municipioId,
      ...coordinates(latitude, longitude),
    });
    return client().get<ApiResponse<Banner[]>>(`/api/places/app/banner-ativos-v2?${query}`);
  },
};
