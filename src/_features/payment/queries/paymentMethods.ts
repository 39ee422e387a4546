import { methodsOfKind } from '@/catalogue/payments/methodsOfKind';
import { SIGLA_DINHEIRO } from '@/config/constants';
import type { Id, PaymentMethod, PlaceOnlinePaymentInfo } from '@/records';
import { useQuery } from '@/services/cache';
import { listOf } from '@/services/dataOf';
import { Requests } from '@/services/requests';

/** A place's ways to pay, as the picker shows them. One that fits no group is not shown, one that fits two is shown twice. */
export type AvailablePaymentMethods = {
  /** Holds the bank's one-click payment too. */
  digitalWallets: PaymentMethod[];
  moneyBill?: PaymentMethod;
  creditCardsOnDelivery: PaymentMethod[];
  debitCardsOnDelivery: PaymentMethod[];
  vouchers: PaymentMethod[];
  isOnlinePaymentActive: boolean;
  hasDigitalWalletPayment: boolean;
  /** Saved cards can be charged. */
  isGatewayActive: boolean;
};

export const groupAvailableMethods = (
  { pagamentoOnlineIsAtivo, hasDigitalWalletPayment, isGatewayActive }: PlaceOnlinePaymentInfo,
  methods: PaymentMethod[],
): AvailablePaymentMethods => ({
  digitalWallets: methods.filter(({ sigla }) => /CARTEIRAS_DIGITAIS|NUPAY/i.test(sigla)),
  moneyBill: methods.find(({ sigla }) => sigla === SIGLA_DINHEIRO),
  creditCardsOnDelivery: methodsOfKind('CREDITO', methods),
  debitCardsOnDelivery: methodsOfKind('DEBITO', methods).filter(({ sigla }) => !/VOUCHER/i.test(sigla)),
  vouchers: methodsOfKind('VOUCHER', methods),
  isOnlinePaymentActive: pagamentoOnlineIsAtivo,
  hasDigitalWalletPayment,
  isGatewayActive,
});

export const useGetAvailablePaymentMethods = (placeId: Id) =>
  useQuery({
    queryKey: ['GET_AVAILABLE_PAYMENT_METHODS', placeId],
    async queryFn() {
      const [online, methods] = await Promise.all([
        Requests.getPlaceInfoPagamentoOnline(placeId),
        Requests.getFormasPagamentoByPlaceId(placeId),
      ]);
      return groupAvailableMethods(online, listOf(methods));
    },
  });
