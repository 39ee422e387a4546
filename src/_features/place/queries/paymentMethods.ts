import type { Id } from '@/records';
import { Requests } from '@/services/requests';
import { useReportedQuery } from '@/store/useReportedQuery';
import { groupPaymentMethods } from '../info/paymentGroups';

/** All ways to pay at a place, in the groups in which they are shown. */
export const usePlacePaymentMethods = (placeId: Id) =>
  useReportedQuery({
    queryKey: ['GET_PLACE_PAYMENT_METHODS', placeId],
    queryFn: async () => groupPaymentMethods(await Requests.getFormasPagamentoByPlaceId(placeId)),
    step: 'PlaceInfoScreen.getPaymentMethod()',
    code: 74,
  });
