import { ModalNewCouponAvailable } from './coupons/ModalNewCouponAvailable';
import { FidelityCardOnboarding } from './fidelity/FidelityCardOnboarding';
import { FidelityCardWonModal } from './fidelity/FidelityCardWonModal';

/** What the home has to say about benefits, one after the other. */
export const BenefitPrompts = () => (
  <>
    <FidelityCardWonModal />
    <ModalNewCouponAvailable />
    <FidelityCardOnboarding />
  </>
);
