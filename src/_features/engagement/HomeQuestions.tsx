import { FailsAlone } from '@/_components/failsAlone';
import { AppRatingModal } from './appRating/AppRatingModal';
import { HomeFeatureFeedback } from './featureFeedback/HomeFeatureFeedback';
import { HomeNPS } from './nps/HomeNPS';

/** What the home may ask for by itself, each in its turn. */
export const HomeQuestions = () => (
  <>
    <HomeNPS />
    <FailsAlone>
      <HomeFeatureFeedback />
    </FailsAlone>
    <FailsAlone>
      <AppRatingModal />
    </FailsAlone>
  </>
);
