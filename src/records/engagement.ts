import type { Id } from './common';

export type EggCampaignType = 'SURVEY' | 'NPS' | 'LIKE_DISLIKE';

export type EggCampaign = {
  _id: Id;
  tipo: EggCampaignType;
  /** Without it only a survey does anything. */
  customFields?: {
    /** Opens the dialog as soon as the campaign arrives. */
    exibirAposAbrirApp?: boolean;
    /** Opens for a person with `firstChat`. */
    chatCampanha?: boolean;
    exibirAoEntrarNaTelaDePlaces?: boolean;
  };
  /** "SURVEY": the card on the home. */
  survey?: SurveyQuestion[];
  /** "NPS" */
  perguntaEscala?: string;
  perguntaMotivo?: string;
  /** "LIKE_DISLIKE"; true: cannot be dismissed. */
  obrigatorio?: boolean;
  pergunta?: string;
  descricao?: string;
  perguntaLike?: string;
  perguntaDislike?: string;
  needFeedbackLike?: boolean;
  needFeedbackDislike?: boolean;
  placeholderInputLike?: string;
  placeholderInputDislike?: string;
};

type SurveyInputType = 'radio' | 'checkbox' | 'text' | 'date' | 'number';

export type SurveyQuestion = {
  code: string;
  title: string;
  subtitle?: string;
  inputType: SurveyInputType;
  inputPlaceholder?: string;
  inputObservation?: string;
  /** One containing "Nenhum" excludes the others. */
  options?: string[];
  /** The card resumes after the last answered question. */
  previousReply?: string | string[];
};

export type NpsAnswer = {
  /** 0 to 10 */
  escala: number;
  motivo: string;
};

/** All null: dismissed. */
export type LikeDislikeAnswer = {
  like: boolean | null;
  feedbackLike: string | null;
  feedbackDislike: string | null;
};

export type SurveyAnswer = { code: string; answer: string | string[] };

export type EggCampaignAnswer = {
  campanhaId: Id;
  campanhaPublico: 'USUARIOS';
  campanhaTipo: string;
  usuarioId: Id | '';
  municipioId: Id | '';
  respostas: NpsAnswer | LikeDislikeAnswer | SurveyAnswer;
};

export type FeatureFeedbackMetric = {
  title?: string;
  description: string;
  /** Missing: "CES". */
  type?: 'CES' | 'CSAT';
  metricName: string;
};

/** Sent in this order. */
export type FeatureFeedbackAnswer = {
  /** "CES" 1 to 7, "CSAT" 1 to 5. */
  feedbackRate: number;
  metricName: string;
  type: string;
  /** From an order. */
  customFields?: { orderCode: string; orderStatus: string; placeId: Id | '' };
  feedbackText?: string;
};
