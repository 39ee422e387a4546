import type { PlaceRecord } from '@/records';
import { useAppSelector } from '@/store';

/** Whether this person gets part of the price back at a place. */
export const useGivesCashback = (place: Partial<Pick<PlaceRecord, 'cashbackAtivo'>> | undefined): boolean =>
  useAppSelector(
    ({ auth, cashback }) =>
      auth.usuario?.cashbackAtivo === true && cashback.isCashbackVisible && place?.cashbackAtivo === true,
  );
