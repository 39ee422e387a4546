import type { EggCampaignType, Id, SurveyQuestion } from '@/records';
import { EGG_TYPES } from '../actionTypes';
import { type Changes, initialValues, sliceReducer } from './sliceReducer';

type SurveyFlags = { isSurveyReplied: boolean; shouldSurveyDisappear: boolean };

/** The campaigns that the person is offered: one question of each kind at a time. */
type EggState = {
  perguntaEscala: string | undefined;
  perguntaMotivo: string | undefined;
  /** By kind, the campaign whose question is on show: the answer is for that one, even if another has arrived since. */
  askingCampaigns: Partial<Record<EggCampaignType, Id>>;
  survey: SurveyQuestion[];
  surveyFlags: SurveyFlags;
  NPSCampaignModalIsVisible: boolean;
  isSendindNPSAnswer: boolean;
};

const initialState = (): EggState => ({
  perguntaEscala: '',
  perguntaMotivo: '',
  askingCampaigns: {},
  survey: [],
  surveyFlags: { isSurveyReplied: false, shouldSurveyDisappear: false },
  NPSCampaignModalIsVisible: false,
  isSendindNPSAnswer: false,
});

const changes = {
  [EGG_TYPES.SET_PERGUNTA_ESCALA]: 'perguntaEscala',
  [EGG_TYPES.SET_PERGUNTA_MOTIVO]: 'perguntaMotivo',
  [EGG_TYPES.SET_ASKING_CAMPAIGNS]: 'askingCampaigns',
  [EGG_TYPES.SET_SURVEY]: 'survey',
  [EGG_TYPES.SET_SURVEY_FLAGS]: ({ surveyFlags }, flags: Partial<SurveyFlags>) => ({
    surveyFlags: { ...surveyFlags, ...flags },
  }),
  [EGG_TYPES.SET_NPS_CAMPAIGN_MODAL_VISIBILITY]: 'NPSCampaignModalIsVisible',
  [EGG_TYPES.SET_IS_SENDING_NPS_ANSWER]: 'isSendindNPSAnswer',
} as const satisfies Changes<EggState>;

export const eggReducer = sliceReducer(initialState, changes);

/** The actions that clear the campaign that a person was offered. */
export const forgetCampaign = [
  ...initialValues(initialState, changes),
  { type: EGG_TYPES.SET_SURVEY_FLAGS, payload: initialState().surveyFlags } as const,
];
