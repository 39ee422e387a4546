import { EGG_LIKE_DISLIKE_TYPES } from '../actionTypes';
import { type Changes, initialValues, sliceReducer } from './sliceReducer';

/** Texts and flags of the like/dislike dialog; a campaign may lack some. */
type EggLikeDislikeState = {
  question: string | undefined;
  description: string | undefined;
  needFeedbackDislike: boolean | undefined;
  dislikeQuestion: string | undefined;
  placeholderInputDislike: string | undefined;
  needFeedbackLike: boolean | undefined;
  likeQuestion: string | undefined;
  placeholderInputLike: string | undefined;
  /** A tap outside does not dismiss the dialog. */
  isObligated: boolean | undefined;
  isSendingMotiveText: boolean;
  likeOrdDislikeModalIsVisible: boolean;
  thanksForYourFeedbackModalIsVisible: boolean;
  motiveInputIsVisible: boolean;
  isFeedbackCharSizeError: boolean;
  likeDislikeError: string;
};

const initialState = (): EggLikeDislikeState => ({
  question: 'Do que você não gostou no novo carrinho?',
  description: 'Agora você escolhe o endereço de entrega e a forma de pagamento numa tela só',
  needFeedbackDislike: true,
  dislikeQuestion: '',
  placeholderInputDislike: 'Conte pra gente',
  needFeedbackLike: true,
  likeQuestion: 'Opa?',
  placeholderInputLike: 'Conte mais',
  isObligated: false,
  isSendingMotiveText: false,
  likeOrdDislikeModalIsVisible: false,
  thanksForYourFeedbackModalIsVisible: false,
  motiveInputIsVisible: false,
  isFeedbackCharSizeError: false,
  likeDislikeError: '',
});

const changes = {
  [EGG_LIKE_DISLIKE_TYPES.SET_QUESTION]: 'question',
  [EGG_LIKE_DISLIKE_TYPES.SET_DESCRIPTION]: 'description',
  [EGG_LIKE_DISLIKE_TYPES.SET_NEED_FEEDBACK_DISLIKE]: 'needFeedbackDislike',
  [EGG_LIKE_DISLIKE_TYPES.SET_DISLIKE_QUESTION]: 'dislikeQuestion',
  [EGG_LIKE_DISLIKE_TYPES.SET_PLACEHOLDER_INPUT_DISLIKE]: 'placeholderInputDislike',
  [EGG_LIKE_DISLIKE_TYPES.SET_NEED_FEEDBACK_LIKE]: 'needFeedbackLike',
  [EGG_LIKE_DISLIKE_TYPES.SET_LIKE_QUESTION]: 'likeQuestion',
  [EGG_LIKE_DISLIKE_TYPES.SET_PLACEHOLDER_INPUT_LIKE]: 'placeholderInputLike',
  [EGG_LIKE_DISLIKE_TYPES.SET_IS_OBLIGATED]: 'isObligated',
  [EGG_LIKE_DISLIKE_TYPES.SET_IS_SENDING_MOTIVE_TEXT]: 'isSendingMotiveText',
  [EGG_LIKE_DISLIKE_TYPES.SET_IS_LIKE_DISLIKE_MODAL_IS_VISIBLE]: 'likeOrdDislikeModalIsVisible',
  [EGG_LIKE_DISLIKE_TYPES.SET_THANKS_FOR_YOUR_FEEDBACK_MODAL]: 'thanksForYourFeedbackModalIsVisible',
  [EGG_LIKE_DISLIKE_TYPES.SET_MOTIVE_INPUT_IS_VISIBLE]: 'motiveInputIsVisible',
  [EGG_LIKE_DISLIKE_TYPES.SET_IS_FEEDBACK_CHAR_SIZE_ERROR]: 'isFeedbackCharSizeError',
  [EGG_LIKE_DISLIKE_TYPES.SET_LIKE_DISLIKE_ERROR]: 'likeDislikeError',
} as const satisfies Changes<EggLikeDislikeState>;

export const eggLikeDislikeReducer = sliceReducer(initialState, changes);

export const forgetLikeDislikeCampaign = initialValues(initialState, changes);
