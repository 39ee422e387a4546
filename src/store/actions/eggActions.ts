import type { DeliveryAddress, EggCampaign } from '@/records';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { EGG_LIKE_DISLIKE_TYPES, EGG_TYPES } from '../actionTypes';
import { selectDeliveryAddress } from '../selectors';
import { eventFailureText, sendError } from './errorActions';

export const setLikeDislikeCampaign =
  (campaign: EggCampaign): AppThunk =>
  (dispatch, getState) => {
    dispatch({ type: EGG_LIKE_DISLIKE_TYPES.SET_IS_OBLIGATED, payload: campaign.obrigatorio });
    dispatch({ type: EGG_LIKE_DISLIKE_TYPES.SET_DESCRIPTION, payload: campaign.descricao });
    dispatch({ type: EGG_LIKE_DISLIKE_TYPES.SET_QUESTION, payload: campaign.pergunta });
    dispatch({ type: EGG_LIKE_DISLIKE_TYPES.SET_LIKE_QUESTION, payload: campaign.perguntaLike });
    dispatch({ type: EGG_LIKE_DISLIKE_TYPES.SET_DISLIKE_QUESTION, payload: campaign.perguntaDislike });
    dispatch({ type: EGG_LIKE_DISLIKE_TYPES.SET_NEED_FEEDBACK_LIKE, payload: campaign.needFeedbackLike });
    dispatch({ type: EGG_LIKE_DISLIKE_TYPES.SET_PLACEHOLDER_INPUT_LIKE, payload: campaign.placeholderInputLike });
    dispatch({ type: EGG_LIKE_DISLIKE_TYPES.SET_PLACEHOLDER_INPUT_DISLIKE, payload: campaign.placeholderInputDislike });
    dispatch({ type: EGG_LIKE_DISLIKE_TYPES.SET_NEED_FEEDBACK_DISLIKE, payload: campaign.needFeedbackDislike });

    const isForChat = campaign.customFields?.chatCampanha && getState().auth.usuario?.firstChat;
    if (campaign.customFields?.exibirAposAbrirApp || isForChat) {
      dispatch({ type: EGG_LIKE_DISLIKE_TYPES.SET_IS_LIKE_DISLIKE_MODAL_IS_VISIBLE, payload: true });
    }
  };

const offerCampaign =
  (campaign: EggCampaign): AppThunk =>
  (dispatch) => {
    const { tipo, survey, customFields } = campaign;
    dispatch({ type: EGG_TYPES.SET_TIPO, payload: tipo });
    dispatch({ type: EGG_TYPES.SET_CAMPAIGN_ID, payload: campaign._id });
    if (tipo === 'SURVEY' && survey?.length) {
      dispatch({ type: EGG_TYPES.SET_SURVEY, payload: survey });
    } else if (tipo === 'LIKE_DISLIKE' && customFields) {
      dispatch(setLikeDislikeCampaign(campaign));
    } else if (tipo === 'NPS' && customFields?.exibirAposAbrirApp) {
      dispatch({ type: EGG_TYPES.SET_PERGUNTA_MOTIVO, payload: campaign.perguntaMotivo });
      dispatch({ type: EGG_TYPES.SET_PERGUNTA_ESCALA, payload: campaign.perguntaEscala });
      dispatch({ type: EGG_TYPES.SET_CUSTOM_FIELDS, payload: customFields });
      dispatch({ type: EGG_TYPES.SET_NPS_CAMPAIGN_MODAL_VISIBILITY, payload: true });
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
      const { r, data } = await Requests.getEggCampaings(usuarioId, municipioId);
      if (r && data?._id && getState().auth.usuario?._id === usuarioId) dispatch(offerCampaign(data));
    } catch (failure) {
      dispatch(sendError(eventFailureText('eggActions.getEggCampaings()', failure), 63));
    }
  };
