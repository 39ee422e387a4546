import { AppRatingModal } from './appRating/AppRatingModal';
import { HomeFeatureFeedback } from './featureFeedback/HomeFeatureFeedback';
import { HomeNPS } from './nps/HomeNPS';

/** What the home may ask for by itself, each in its turn. */
export const HomeQuestions = () => (
  <>
    <HomeNPS />
    <HomeFeatureFeedback />
    <AppRatingModal />
  </>
);
