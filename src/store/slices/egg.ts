import type { EggCampaign, EggCampaignType, Id, SurveyQuestion } from '@/records';
import { EGG_TYPES } from '../actionTypes';
import { type Changes, initialValues, sliceReducer } from './sliceReducer';

export type SurveyFlags = { isSurveyReplied: boolean; shouldSurveyDisappear: boolean };

/** The campaigns that the person is offered: one question of each kind at a time. */
export type EggState = {
  perguntaEscala: string | undefined;
  perguntaMotivo: string | undefined;
  customFields: NonNullable<EggCampaign['customFields']>;
  /** Kind and id of the latest one, shown or not. */
  tipo: EggCampaign['tipo'] | '';
  campaignId: string;
  /** Of each kind the one whose question stands: the answer is for it, whatever has arrived since. */
  askingCampaigns: Partial<Record<EggCampaignType, Id>>;
  survey: SurveyQuestion[];
  surveyFlags: SurveyFlags;
  NPSCampaignModalIsVisible: boolean;
  isSendindNPSAnswer: boolean;
};

const initialState = (): EggState => ({
  perguntaEscala: '',
  perguntaMotivo: '',
  customFields: {},
  tipo: '',
  campaignId: '',
  askingCampaigns: {},
  survey: [],
  surveyFlags: { isSurveyReplied: false, shouldSurveyDisappear: false },
  NPSCampaignModalIsVisible: false,
  isSendindNPSAnswer: false,
});

const changes = {
  [EGG_TYPES.SET_PERGUNTA_ESCALA]: 'perguntaEscala',
  [EGG_TYPES.SET_PERGUNTA_MOTIVO]: 'perguntaMotivo',
  [EGG_TYPES.SET_CUSTOM_FIELDS]: 'customFields',
  [EGG_TYPES.SET_TIPO]: 'tipo',
  [EGG_TYPES.SET_CAMPAIGN_ID]: 'campaignId',
  [EGG_TYPES.SET_ASKING_CAMPAIGNS]: 'askingCampaigns',
  [EGG_TYPES.SET_SURVEY]: 'survey',
  [EGG_TYPES.SET_SURVEY_FLAGS]: ({ surveyFlags }, flags: Partial<SurveyFlags>) => ({
    surveyFlags: { ...surveyFlags, ...flags },
  }),
  [EGG_TYPES.SET_NPS_CAMPAIGN_MODAL_VISIBILITY]: 'NPSCampaignModalIsVisible',
  [EGG_TYPES.SET_IS_SENDING_NPS_ANSWER]: 'isSendindNPSAnswer',
} as const satisfies Changes<EggState>;

export const eggReducer = sliceReducer(initialState, changes);

/** Nothing is left of the campaign that somebody was offered. */
export const forgetCampaign = [
  ...initialValues(initialState, changes),
  { type: EGG_TYPES.SET_SURVEY_FLAGS, payload: initialState().surveyFlags } as const,
];
