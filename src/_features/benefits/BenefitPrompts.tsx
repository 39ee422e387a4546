import { FailsAlone } from '@/_components/failsAlone';
import { ModalNewCouponAvailable } from './coupons/ModalNewCouponAvailable';
import { FidelityCardOnboarding } from './fidelity/FidelityCardOnboarding';
import { FidelityCardWonModal } from './fidelity/FidelityCardWonModal';

/** What the home has to say about benefits, one after the other. */
export const BenefitPrompts = () => (
  <>
    <FailsAlone>
      <FidelityCardWonModal />
    </FailsAlone>
    <FailsAlone>
      <ModalNewCouponAvailable />
    </FailsAlone>
    <FailsAlone>
      <FidelityCardOnboarding />
    </FailsAlone>
  </>
);
