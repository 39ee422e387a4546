/*
 * Reads the phone's position behind a permission check, and offers it as a query whose key,
 * function, staleTime and retry a caller can't override, as the options are spread first.
 */
import type { Position } from '@/platform/position';
import { type UseQueryOptions, useQuery } from '@/services/cache';
import { runGps } from '@/store/actions/locationActions';
import { checkLocationPermission, isAllowed } from './locationPermission';

export async function getCurrentLocation(): Promise<Position> {
  // Throwing puts the query into its error state, and with retry off it stays there until a new
  // fetch.
  if (!isAllowed(await checkLocationPermission())) throw new Error('Permissão de localização negada');
  return runGps();
}

export const useGetCurrentLocation = (options?: Partial<UseQueryOptions<Position>>) =>
  useQuery({
    ...options,
    queryKey: ['GET_CURRENT_LOCATION_KEY'],
    queryFn: getCurrentLocation,
    staleTime: 30000,
    retry: false,
  });
