import type { Id } from '@/records';
import { dataOf } from '@/services/dataOf';
import { Requests } from '@/services/requests';
import { useReportedQuery } from '@/store/useReportedQuery';

/** What an entry of the cashback statement says about its order. */
export const useCashbackTransaction = (transactionId: Id) =>
  useReportedQuery({
    queryKey: ['CASHBACK_TRANSACTION', transactionId],
    queryFn: async () => dataOf(await Requests.getCashbackTransacao(transactionId)),
    gcTime: 0,
    step: 'DetailsCashbackScreen.getCashbackTransacao()',
    code: 55,
  });
