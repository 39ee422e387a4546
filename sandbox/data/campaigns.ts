import type { Id } from '../../src/records/common';
import type { EggCampaign } from '../../src/records/engagement';
import type { Database } from '../server/database.ts';
import { idOf } from '../server/ids.ts';

/** `campaignRecord` gives what the app reads. */
export type StoredCampaign = EggCampaign & { serverOnly: { usuarioId: Id; isAnswered: boolean } };

export const campaignRecord = ({ serverOnly: _, ...campaign }: StoredCampaign): EggCampaign => campaign;

export const nextCampaignOf = (db: Database, usuarioId: Id): StoredCampaign | undefined =>
  db.campaigns.find(({ serverOnly }) => serverOnly.usuarioId === usuarioId && !serverOnly.isAnswered);

const SURVEY: Omit<EggCampaign, '_id'> = {
  tipo: 'SURVEY',
  survey: [
    {
      code: 'REFEICAO_PREFERIDA',
      title: 'Qual refeição você mais pede por aqui?',
      subtitle: 'Escolha uma opção',
      inputType: 'radio',
      options: ['Café da manhã', 'Almoço', 'Lanche da tarde', 'Jantar'],
    },
    {
      code: 'RESTRICOES',
      title: 'Você tem alguma restrição alimentar?',
      subtitle: 'Marque todas que valem para você',
      inputType: 'checkbox',
      inputObservation: 'Usamos isso só para sugerir lugares melhores.',
      options: ['Lactose', 'Glúten', 'Frutos do mar', 'Sou vegetariana ou vegetariano', 'Nenhum'],
    },
    {
      code: 'LUGAR_QUE_FALTA',
      title: 'Que lugar do seu bairro está faltando aqui?',
      inputType: 'text',
      inputPlaceholder: 'Nome do estabelecimento',
    },
    {
      code: 'ANIVERSARIO',
      title: 'Quando é o seu aniversário?',
      subtitle: 'A gente adora uma surpresa 🎂',
      inputType: 'date',
      inputPlaceholder: 'dd/mm/aaaa',
    },
    {
      code: 'PESSOAS_EM_CASA',
      title: 'Para quantas pessoas você costuma pedir?',
      inputType: 'number',
      inputPlaceholder: 'Ex.: 3',
      inputObservation: 'Conte com você.',
    },
  ],
};

const NPS: Omit<EggCampaign, '_id'> = {
  tipo: 'NPS',
  customFields: { exibirAposAbrirApp: true },
  perguntaEscala: 'De 0 a 10, quanto você recomendaria a Tarvo Delivery para quem mora perto de você?',
  perguntaMotivo: 'O que mais pesou na sua nota?',
};

const LIKE_DISLIKE: Omit<EggCampaign, '_id'> = {
  tipo: 'LIKE_DISLIKE',
  customFields: { exibirAposAbrirApp: true },
  obrigatorio: false,
  pergunta: 'O que achou da nova lista de carrinhos?',
  descricao: 'Agora você acompanha todos os seus carrinhos num lugar só',
  perguntaLike: 'Que bom! Do que você mais gostou?',
  perguntaDislike: 'Poxa! O que podemos melhorar?',
  needFeedbackLike: false,
  needFeedbackDislike: true,
  placeholderInputLike: 'Conte mais',
  placeholderInputDislike: 'Conte pra gente',
};

const FIRST_CHAT: Omit<EggCampaign, '_id'> = {
  tipo: 'LIKE_DISLIKE',
  customFields: { chatCampanha: true },
  obrigatorio: true,
  pergunta: 'Como foi conversar com a loja pelo chat?',
  descricao: 'Sua resposta ajuda as lojas a atenderem melhor',
  perguntaLike: 'Que bom! O que a loja fez de melhor?',
  perguntaDislike: 'Que pena! O que faltou no atendimento?',
  needFeedbackLike: true,
  needFeedbackDislike: true,
  placeholderInputLike: 'Conte mais',
  placeholderInputDislike: 'Conte pra gente',
};

export function seedCampaigns(db: Database): void {
  const seeds: [person: number, campaign: Omit<EggCampaign, '_id'>][] = [
    [9, SURVEY],
    [10, NPS],
    [11, LIKE_DISLIKE],
    [12, FIRST_CHAT],
  ];
  seeds.forEach(([person, campaign], index) => {
    const _id = idOf('f4', index + 1);
    // Answers are written into the survey, and the next reset needs it unanswered.
    const own = structuredClone(campaign);
    db.campaigns.set(_id, { _id, ...own, serverOnly: { usuarioId: idOf('a1', person), isAnswered: false } });
  });
}
