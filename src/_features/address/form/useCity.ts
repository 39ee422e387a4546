import { removeNoNumeric } from '@/helpers';
import { useGetCityInfo } from '../queries/cities';
import type { KnownAddress } from './addressRules';

/**
 * The city of an address, as soon as the marketplace is known to serve it. The screen and its form ask for the same
 * city and share one answer. With `isAskedAnew`, an older answer that the city is not served does not count.
 */
export function useCity(address: KnownAddress | undefined, { isAskedAnew }: { isAskedAnew: boolean }) {
  const { cep = '', municipio } = address ?? {};
  const { data, isFetching, isSuccess, isError, refetch } = useGetCityInfo(
    { postalCode: removeNoNumeric(cep), name: municipio?.nome ?? '', state: municipio?.uf ?? '' },
    { enabled: Boolean(address), refetchOnMount: isAskedAnew, retry: false },
  );
  const isServed = data?.isServicoDisponivel === true;
  return {
    city: isServed ? data : undefined,
    isLoading: !isServed && isFetching,
    isUnserved: !isServed && !isFetching && isSuccess,
    hasFailed: !isServed && !isFetching && isError,
    retry: () => refetch({ cancelRefetch: false }),
  };
}
