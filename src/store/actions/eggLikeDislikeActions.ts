import type { LikeDislikeAnswer } from '@/records';
import type { AppThunk } from '@/store';
import { EGG_LIKE_DISLIKE_TYPES as TYPES } from '../actionTypes';
import { setter } from '../setter';
import { answerCampaign } from './campaignAnswer';
import { showGeneralErrorModal } from './notices/overlays';

export const setQuestion = setter(TYPES.SET_QUESTION);
export const setDescription = setter(TYPES.SET_DESCRIPTION);
export const setLikeQuestion = setter(TYPES.SET_LIKE_QUESTION);
export const setDislikeQuestion = setter(TYPES.SET_DISLIKE_QUESTION);
export const setNeedLikeFeedback = setter(TYPES.SET_NEED_FEEDBACK_LIKE);
export const setNeedDislikeFeedback = setter(TYPES.SET_NEED_FEEDBACK_DISLIKE);
export const setPlaceholderLikeInput = setter(TYPES.SET_PLACEHOLDER_INPUT_LIKE);
export const setPlaceholderDislikeInput = setter(TYPES.SET_PLACEHOLDER_INPUT_DISLIKE);
export const setIsObligated = setter(TYPES.SET_IS_OBLIGATED);
const setIsSendingMotiveText = setter(TYPES.SET_IS_SENDING_MOTIVE_TEXT);
export const setIsLikeDislikeModalIsVisible = setter(TYPES.SET_IS_LIKE_DISLIKE_MODAL_IS_VISIBLE);
const setThanksForYourFeedbackModalIsVisible = setter(TYPES.SET_THANKS_FOR_YOUR_FEEDBACK_MODAL);
export const setMotiveinputIsVisible = setter(TYPES.SET_MOTIVE_INPUT_IS_VISIBLE);
const setIsFeedbackCharSizeError = setter(TYPES.SET_IS_FEEDBACK_CHAR_SIZE_ERROR);
const setLikeDislikeError = setter(TYPES.SET_LIKE_DISLIKE_ERROR);

/** Back to the thumbs, where every question begins. */
const rewind = (): AppThunk => (dispatch) => {
  dispatch(setThanksForYourFeedbackModalIsVisible(false));
  dispatch(setMotiveinputIsVisible(false));
  dispatch(setIsFeedbackCharSizeError(false));
  dispatch(setLikeDislikeError(''));
};

/** Leaves the question, and tells the server nothing. */
export const closeLikeDislike = (): AppThunk => (dispatch) => {
  dispatch(setIsLikeDislikeModalIsVisible(false));
  dispatch(rewind());
};

/** Milliseconds for which the person is thanked. */
const THANKS = 2000;
let farewell: ReturnType<typeof setTimeout> | undefined;

/** Sends an answer, or, with all three null, that the person does not want to give one. */
export const sendLikeDislikeCampaingAnswer =
  (
    like: LikeDislikeAnswer['like'],
    feedbackDislike: LikeDislikeAnswer['feedbackDislike'],
    feedbackLike: LikeDislikeAnswer['feedbackLike'],
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().eggLikeDislike.isSendingMotiveText) return;
    const campaign = getState().egg.askingCampaigns.LIKE_DISLIKE;
    /** The person may have gone meanwhile, or another question have come. */
    const isStillAsked = () =>
      getState().eggLikeDislike.likeOrdDislikeModalIsVisible &&
      getState().egg.askingCampaigns.LIKE_DISLIKE === campaign;

    dispatch(setIsSendingMotiveText(true));
    dispatch(setIsFeedbackCharSizeError(false));
    dispatch(setLikeDislikeError(''));
    const refusal = await dispatch(answerCampaign('LIKE_DISLIKE', { like, feedbackLike, feedbackDislike }));
    dispatch(setIsSendingMotiveText(false));

    if (refusal?.includes('Escreva') && isStillAsked()) {
      dispatch(setLikeDislikeError(refusal));
      dispatch(setIsFeedbackCharSizeError(true));
      // A thumb that asked for no reason may need one all the same.
      dispatch(setMotiveinputIsVisible(true));
    } else if (refusal !== undefined) {
      if (isStillAsked()) dispatch(closeLikeDislike());
      dispatch(showGeneralErrorModal(refusal));
    } else if (isStillAsked()) {
      if (like === null) return dispatch(closeLikeDislike());
      dispatch(setMotiveinputIsVisible(false));
      dispatch(setThanksForYourFeedbackModalIsVisible(true));
      clearTimeout(farewell);
      farewell = setTimeout(() => dispatch(isStillAsked() ? closeLikeDislike() : rewind()), THANKS);
    }
  };
