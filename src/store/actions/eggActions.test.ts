import type { EggCampaign } from '@/records';
import { sharedMarketplace } from '@/testing/marketplace';
import { resetDatabase } from '../../../sandbox/server/database';
import { idOf } from '../../../sandbox/server/ids';
import { signedInStore } from '../testing/signedInStore';
import { finishSurvey, getEggCampaings, sendNPSAnswer } from './eggActions';
import { closeLikeDislike, sendLikeDislikeCampaingAnswer } from './eggLikeDislikeActions';

const sandbox = sharedMarketplace();
beforeEach(() => resetDatabase(sandbox.db));
afterEach(() => jest.useRealTimers());

const NEXT = '/engagement/campanhas/usuario/*/municipio/*/next';
const ANSWERS = '/engagement/respostas';
const LATER = 'Por favor, tente novamente mais tarde';
const answers = () => sandbox.log.list({ path: ANSWERS }).map(({ body }) => body);
const offer = (campaign: Partial<EggCampaign>) =>
  sandbox.rules.add({
    path: NEXT,
    body: { r: true, data: { customFields: { exibirAposAbrirApp: true }, ...campaign } },
  });

async function asked(digits: string) {
  const opened = signedInStore(sandbox, digits);
  await opened.dispatch(getEggCampaings());
  return { ...opened, egg: () => opened.state().egg, question: () => opened.state().eggLikeDislike };
}

test('an answer is for the campaign that asked, whatever has arrived since, and is sent once', async () => {
  const { dispatch, egg, usuario } = await asked('0010');
  offer({ _id: idOf('f4', 9), tipo: 'SURVEY', survey: [{ code: 'A', title: 'A', inputType: 'text' }] });
  await dispatch(getEggCampaings());
  expect(egg()).toMatchObject({ NPSCampaignModalIsVisible: true });
  await Promise.all([dispatch(sendNPSAnswer(9, '')), dispatch(sendNPSAnswer(9, ''))]);
  expect(answers()).toEqual([
    {
      campanhaId: idOf('f4', 2),
      campanhaPublico: 'USUARIOS',
      campanhaTipo: 'NPS',
      usuarioId: usuario._id,
      municipioId: idOf('c1', 1),
      respostas: { escala: 9, motivo: '' },
    },
  ]);
  expect(egg()).toMatchObject({ NPSCampaignModalIsVisible: false, isSendindNPSAnswer: false });
});

test.each([
  ['several reasons', { body: { r: false, errors: ['Encerrada', 'Obrigado'] } }, 'Encerrada-Obrigado'],
  ['no reason', { body: { r: false } }, LATER],
  ['no reply', { status: 500 }, LATER],
])('a refusal with %s closes either dialog and is told', async (_name, reply, message) => {
  const nps = await asked('0010');
  sandbox.rules.add({ path: ANSWERS, times: 2, ...reply });
  await nps.dispatch(sendNPSAnswer(3, 'Caro'));
  expect(nps.egg()).toMatchObject({ NPSCampaignModalIsVisible: false, isSendindNPSAnswer: false });
  expect(nps.state().notification.generalErrorMsg).toBe(message);

  const { dispatch, question, state } = await asked('0011');
  await dispatch(sendLikeDislikeCampaingAnswer(true, '', ''));
  expect(question()).toMatchObject({ likeOrdDislikeModalIsVisible: false, isSendingMotiveText: false });
  expect(state().notification.generalErrorMsg).toBe(message);
});

test('a motive that is missing or too short is asked for, and the next question begins with its thumbs', async () => {
  const { dispatch, question } = await asked('0011');
  await dispatch(sendLikeDislikeCampaingAnswer(false, 'oi', ''));
  expect(question()).toMatchObject({
    likeOrdDislikeModalIsVisible: true,
    motiveInputIsVisible: true,
    isFeedbackCharSizeError: true,
    likeDislikeError: 'Escreva pelo menos 5 caracteres',
  });
  dispatch(closeLikeDislike());
  await dispatch(getEggCampaings());
  expect(question()).toMatchObject({
    likeOrdDislikeModalIsVisible: true,
    motiveInputIsVisible: false,
    isFeedbackCharSizeError: false,
  });
});

test('a dismissal has no thanks, and thanks close no other question', async () => {
  const { dispatch, question } = await asked('0011');
  await dispatch(sendLikeDislikeCampaingAnswer(null, null, null));
  expect(question()).toMatchObject({
    likeOrdDislikeModalIsVisible: false,
    thanksForYourFeedbackModalIsVisible: false,
  });

  offer({ _id: idOf('f4', 3), tipo: 'LIKE_DISLIKE' });
  await dispatch(getEggCampaings());
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  await dispatch(sendLikeDislikeCampaingAnswer(true, '', ''));
  expect(question().thanksForYourFeedbackModalIsVisible).toBe(true);
  offer({ _id: idOf('f4', 9), tipo: 'LIKE_DISLIKE' });
  await dispatch(getEggCampaings());
  jest.advanceTimersByTime(2000);
  expect(question()).toMatchObject({
    likeOrdDislikeModalIsVisible: true,
    thanksForYourFeedbackModalIsVisible: false,
  });
});

test('an answered survey leaves after its thanks, another one that has come meanwhile stays', async () => {
  const { dispatch, egg } = await asked('0009');
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  dispatch(finishSurvey());
  expect(egg().surveyFlags).toEqual({ isSurveyReplied: true, shouldSurveyDisappear: false });
  offer({ _id: idOf('f4', 9), tipo: 'SURVEY', survey: [{ code: 'A', title: 'A', inputType: 'text' }] });
  await dispatch(getEggCampaings());
  jest.advanceTimersByTime(10_000);
  expect(egg().surveyFlags).toEqual({ isSurveyReplied: false, shouldSurveyDisappear: false });
  dispatch(finishSurvey());
  jest.advanceTimersByTime(10_000);
  expect(egg().surveyFlags).toEqual({ isSurveyReplied: true, shouldSurveyDisappear: true });
});

test('a campaign that was asked for before the answer does not bring the question back', async () => {
  const { dispatch, egg } = await asked('0010');
  sandbox.rules.add({
    path: NEXT,
    held: true,
    body: { r: true, data: { _id: idOf('f4', 2), tipo: 'NPS', customFields: { exibirAposAbrirApp: true } } },
  });
  const late = dispatch(getEggCampaings());
  await dispatch(sendNPSAnswer(10, ''));
  sandbox.rules.release();
  await late;
  expect(egg().NPSCampaignModalIsVisible).toBe(false);
});
