/*
 * Hands out the campaign that waits for a person and takes in the answers. The state lives in the
 * stored campaigns, orders and users, which the handlers change in place: a survey collects one
 * reply per question and closes with the last, while a thumb closes its campaign at once. Feedback
 * on a feature takes the question away from where it was shown.
 */
import type { EggCampaignAnswer, FeatureFeedbackAnswer } from '../../src/records/engagement';
import { campaignRecord, nextCampaignOf, type StoredCampaign } from '../data/campaigns.ts';
import type { StoredUser } from '../data/users.ts';
import type { Database } from '../server/database.ts';
import { json, ok, type Reply, type Route, refuse } from '../server/router.ts';
import { personRoute } from './personRoute.ts';

const SHORTEST_MOTIVE = 5;

function answerQuestion(
  campaign: StoredCampaign,
  { code, answer }: { code: string; answer: string | string[] },
): Reply {
  const question = campaign.survey?.find((one) => one.code === code);
  if (!question) return refuse('Pergunta não encontrada');
  // Covers an empty text and an empty list alike. An empty list would otherwise count as a reply
  // in the check below, since it is truthy.
  if (!answer?.length) return refuse('Responda à pergunta para continuar');
  question.previousReply = answer;
  // Worked out anew after each reply, so the questions may be answered in any order and a second
  // reply to one simply replaces the first.
  campaign.serverOnly.isAnswered = campaign.survey?.every((one) => one.previousReply) ?? true;
  return ok();
}

/** Some campaigns want a motive for a thumb up or down. `like` is null when the person has closed the question. */
function isMotiveTooShort(campaign: StoredCampaign, answer: EggCampaignAnswer['respostas']): boolean {
  if (!('like' in answer) || answer.like === null) return false;
  const isNeeded = answer.like ? campaign.needFeedbackLike : campaign.needFeedbackDislike;
  const motive = (answer.like ? answer.feedbackLike : answer.feedbackDislike) ?? '';
  // Spaces at the ends do not count, so "ruim " is still four characters and too short. A campaign
  // that asks for no motive lets an empty one pass.
  return isNeeded === true && motive.trim().length < SHORTEST_MOTIVE;
}

/** An answered question is not asked again. */
function forgetQuestion(db: Database, user: StoredUser, { metricName, customFields }: FeatureFeedbackAnswer): void {
  // The order must belong to the person as well, so a code alone cannot change somebody else's
  // order. Without a match the question is looked for among the person's own hints.
  const order = db.orders.find(({ codigo, usuarioId }) => codigo === customFields?.orderCode && usuarioId === user._id);
  if (!order) {
    // A hint for another metric stays, because that question has not been answered yet.
    if (user.hints.metric?.metricName === metricName) delete user.hints.metric;
  } else if (metricName === 'MARKET') {
    order.isMarketFeatureFeedbackAvailable = false;
  } else if (order.metric?.metricName === metricName) {
    delete order.metric;
  }
}

export const engagementRoutes: Route[] = [
  personRoute('GET', '/engagement/campanhas/usuario/:userId/municipio/:cityId/next', ({ user }, db) => {
    const campaign = nextCampaignOf(db, user._id);
    return ok(campaign ? campaignRecord(campaign) : {});
  }),

  personRoute('POST', '/engagement/respostas', ({ body, user }, db) => {
    const { campanhaId, respostas } = body as EggCampaignAnswer;
    const campaign = db.campaigns.get(campanhaId);
    // A campaign of another person gets the same answer as an unknown one.
    if (!campaign || campaign.serverOnly.usuarioId !== user._id) return refuse('Esta pesquisa já foi encerrada');
    // Only a reply to a survey question has a code; it may leave the campaign open, whereas a
    // thumb goes on to close it below.
    if ('code' in respostas) return answerQuestion(campaign, respostas);
    if (isMotiveTooShort(campaign, respostas)) return refuse(`Escreva pelo menos ${SHORTEST_MOTIVE} caracteres`);
    campaign.serverOnly.isAnswered = true;
    return ok();
  }),

  personRoute('POST', '/api/metric/feature-feedback', ({ body, user }, db) => {
    const answer = body as FeatureFeedbackAnswer;
    const highest = answer.type === 'CSAT' ? 5 : 7;
    // The check for an integer comes first, so a missing rate or one sent as text fails there.
    // CSAT allows 1 to 5, every other type 1 to 7.
    if (!Number.isInteger(answer.feedbackRate) || answer.feedbackRate < 1 || answer.feedbackRate > highest) {
      return json({ r: false });
    }
    forgetQuestion(db, user, answer);
    return ok();
  }),
];
