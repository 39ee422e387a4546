import type { DeliveryAddress, EggCampaign, EggCampaignType, Id, NpsAnswer } from '@/records';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { EGG_TYPES } from '../actionTypes';
import { selectDeliveryAddress } from '../selectors';
import { setter } from '../setter';
import { answerCampaign, campaignLoads } from './campaignAnswer';
import {
  setDescription,
  setDislikeQuestion,
  setIsLikeDislikeModalIsVisible,
  setIsObligated,
  setLikeQuestion,
  setNeedDislikeFeedback,
  setNeedLikeFeedback,
  setPlaceholderDislikeInput,
  setPlaceholderLikeInput,
  setQuestion,
} from './eggLikeDislikeActions';
import { eventFailureText, sendError } from './errorActions';
import { showGeneralErrorModal } from './notices/overlays';

const setPerguntaEscala = setter(EGG_TYPES.SET_PERGUNTA_ESCALA);
const setPerguntaMotivo = setter(EGG_TYPES.SET_PERGUNTA_MOTIVO);
export const setNPSCampaignModalVisibility = setter(EGG_TYPES.SET_NPS_CAMPAIGN_MODAL_VISIBILITY);
const setIsSendingNPSAnser = setter(EGG_TYPES.SET_IS_SENDING_NPS_ANSWER);
const setSurveyCampaign = setter(EGG_TYPES.SET_SURVEY);
const setSurveyFlags = setter(EGG_TYPES.SET_SURVEY_FLAGS);

const setAskingCampaign =
  (tipo: EggCampaignType, id: Id): AppThunk =>
  (dispatch, getState) => {
    const { askingCampaigns } = getState().egg;
    dispatch({ type: EGG_TYPES.SET_ASKING_CAMPAIGNS, payload: { ...askingCampaigns, [tipo]: id } });
  };

const setLikeDislikeCampaign =
  (campaign: EggCampaign): AppThunk =>
  (dispatch, getState) => {
    dispatch(setAskingCampaign('LIKE_DISLIKE', campaign._id));
    dispatch(setIsObligated(campaign.obrigatorio));
    dispatch(setDescription(campaign.descricao));
    dispatch(setQuestion(campaign.pergunta));
    dispatch(setLikeQuestion(campaign.perguntaLike));
    dispatch(setDislikeQuestion(campaign.perguntaDislike));
    dispatch(setNeedLikeFeedback(campaign.needFeedbackLike));
    dispatch(setPlaceholderLikeInput(campaign.placeholderInputLike));
    dispatch(setPlaceholderDislikeInput(campaign.placeholderInputDislike));
    dispatch(setNeedDislikeFeedback(campaign.needFeedbackDislike));

    const isForChat = campaign.customFields?.chatCampanha && getState().auth.usuario?.firstChat;
    if (campaign.customFields?.exibirAposAbrirApp || isForChat) dispatch(setIsLikeDislikeModalIsVisible(true));
  };

/**
 * Offers a survey, also in place of one that is saying its thanks. Once a survey has gone, none follows in this run.
 */
const offerSurvey =
  ({ _id, survey = [] }: EggCampaign): AppThunk =>
  (dispatch, getState) => {
    const { askingCampaigns, surveyFlags } = getState().egg;
    if (askingCampaigns.SURVEY !== _id && !surveyFlags.shouldSurveyDisappear) {
      dispatch(setSurveyFlags({ isSurveyReplied: false }));
    }
    dispatch(setAskingCampaign('SURVEY', _id));
    dispatch(setSurveyCampaign(survey));
  };

const offerCampaign =
  (campaign: EggCampaign): AppThunk =>
  (dispatch) => {
    const { tipo, survey, customFields } = campaign;
    if (tipo === 'SURVEY' && survey?.length) {
      dispatch(offerSurvey(campaign));
    } else if (tipo === 'LIKE_DISLIKE' && customFields) {
      dispatch(setLikeDislikeCampaign(campaign));
    } else if (tipo === 'NPS' && customFields?.exibirAposAbrirApp) {
      dispatch(setAskingCampaign('NPS', campaign._id));
      dispatch(setPerguntaMotivo(campaign.perguntaMotivo));
      dispatch(setPerguntaEscala(campaign.perguntaEscala));
      dispatch(setNPSCampaignModalVisibility(true));
    }
  };

/** Asks for the person's next campaign; the address counts only while the store has none. */
export const getEggCampaings =
  (address?: DeliveryAddress): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const usuarioId = getState().auth.usuario?._id;
    const municipioId = (selectDeliveryAddress(getState()) ?? address)?.municipio?._id;
    try {
      if (!usuarioId || !municipioId) throw new Error('no user or no city');
      const load = campaignLoads.begin();
      const { r, data } = await Requests.getEggCampaings(usuarioId, municipioId);
      if (r && data?._id && load.isCurrent()) dispatch(offerCampaign(data));
    } catch (failure) {
      dispatch(sendError(eventFailureText('eggActions.getEggCampaings()', failure), 63));
    }
  };

export const sendNPSAnswer =
  (escala: NpsAnswer['escala'], motivo: NpsAnswer['motivo']): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().egg.isSendindNPSAnswer) return;
    const campaign = getState().egg.askingCampaigns.NPS;
    dispatch(setIsSendingNPSAnser(true));
    const refusal = await dispatch(answerCampaign('NPS', { escala, motivo }));
    if (getState().egg.askingCampaigns.NPS === campaign) dispatch(setNPSCampaignModalVisibility(false));
    if (refusal !== undefined) dispatch(showGeneralErrorModal(refusal));
    dispatch(setIsSendingNPSAnser(false));
  };

/** Milliseconds for which an answered survey says its thanks. */
const SURVEY_THANKS = 10_000;

export const finishSurvey = (): AppThunk => (dispatch, getState) => {
  const survey = getState().egg.askingCampaigns.SURVEY;
  dispatch(setSurveyFlags({ isSurveyReplied: true }));
  setTimeout(() => {
    if (getState().egg.askingCampaigns.SURVEY === survey) dispatch(setSurveyFlags({ shouldSurveyDisappear: true }));
  }, SURVEY_THANKS);
};
