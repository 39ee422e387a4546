import { AnalyticsAdapter } from '@/services/analytics';
import type { AppThunk } from '@/store';
import { selectSignedInUsuario } from '@/store/selectors';
import type { CartOrder } from '../order';

type Step = 'Select Change' | 'Confirm Order';

const checkoutStep = (step: Step, { cart, place }: CartOrder, answer?: string) => ({
  step,
  ...(answer !== undefined && { answer }),
  carrinhoId: cart._id,
  placeId: place._id,
  placeNomeExibicao: place.nomeExibicao,
});

export const registerStepViewed = (step: Step, order: CartOrder): void =>
  AnalyticsAdapter.trackEvent('Checkout Step Viewed', checkoutStep(step, order));

export const registerStepCompleted = (step: Step, order: CartOrder, answer: string): void =>
  AnalyticsAdapter.trackEvent('Checkout Step Completed', checkoutStep(step, order, answer));

/** An order that no delivery window is left for. */
export const registerSoldOutOrder =
  ({ cart, place }: CartOrder): AppThunk =>
  (_dispatch, getState) =>
    AnalyticsAdapter.registerEventOnDatabase('ERRO_FINALIZAR_CARRINHO_AGENDAMENTOS_ESGOTADOS', {
      placeId: place._id,
      userId: selectSignedInUsuario(getState())?._id,
      carrinhoId: cart._id,
    });
