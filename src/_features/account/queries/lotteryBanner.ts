import { dataOf } from '@/services/dataOf';
import { Requests } from '@/services/requests';
import { useAppSelector } from '@/store';
import { useReportedQuery } from '@/store/useReportedQuery';

const reportText = (event: string, failure: unknown) => `event: "${event}" \n${(failure as Error).message}`;

/** The banner of the lottery that the person may take part in. It loads once each time the menu opens. */
export function useLotteryBanner() {
  const isOffered = useAppSelector(
    ({ auth, location }) => auth.usuario?.hints?.lottery?.isAvailable === true && Boolean(location.destinoEntrega),
  );
  return useReportedQuery({
    queryKey: ['GET_LOTTERY_BANNER'],
    queryFn: async () => dataOf(await Requests.getLotteryBanner()),
    enabled: isOffered,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
    step: 'UsuarioMenuScreen.getLotteryImage()',
    code: 73,
    reportText,
  });
}
