import type { EggCampaignAnswer, EggCampaignType } from '@/records';
import { latestOnly } from '@/services/latest';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { selectDeliveryAddress, selectSignedInUsuario } from '../selectors';

/** The loads of campaigns. An answer drops those that began before it: they could bring the answered question back. */
export const campaignLoads = latestOnly();

/** Answers the question of that kind. Resolves to what the server has against it, an empty text where it gave no reason. */
export const answerCampaign =
  (campanhaTipo: EggCampaignType, respostas: EggCampaignAnswer['respostas']): AppThunk<Promise<string | undefined>> =>
  async (_dispatch, getState) => {
    const state = getState();
    try {
      const { r, errors } = await Requests.sendEggCampaingsNPSAnswer({
        campanhaId: state.egg.askingCampaigns[campanhaTipo] ?? '',
        campanhaPublico: 'USUARIOS',
        campanhaTipo,
        usuarioId: selectSignedInUsuario(state)?._id ?? '',
        municipioId: selectDeliveryAddress(state)?.municipio?._id ?? '',
        respostas,
      });
      if (!r) return errors?.join('-') ?? '';
      campaignLoads.begin();
      return undefined;
    } catch {
      return '';
    }
  };
