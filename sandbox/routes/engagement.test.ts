/*
 * Plays people who answer the questions they are asked, over HTTP and with a sandbox of their own
 * per test. next fetches the waiting campaign and answer replies to it, so each test alternates
 * the two and sees the campaign come back or give way to an empty object.
 */
import type { EggCampaign, LikeDislikeAnswer, SurveyAnswer } from '../../src/records/engagement';
import { idOf } from '../server/ids.ts';
import { type Sandbox, startSandbox } from '../server/index.ts';
import { askAs } from '../testing.ts';

let sandbox: Sandbox;
beforeEach(async () => {
  sandbox = await startSandbox();
});
afterEach(() => sandbox.close());

/**
 * One number gives both the login and the id: 9 signs in as 0009 and asks for idOf('a1', 9).
 */
const next = async (person: number): Promise<Partial<EggCampaign>> => {
  const path = `/engagement/campanhas/usuario/${idOf('a1', person)}/municipio/${idOf('c1', 1)}/next`;
  return (await askAs<{ data: Partial<EggCampaign> }>(sandbox, String(person).padStart(4, '0'), 'GET', path)).body.data;
};

const answer = async (person: number, campanhaId: string | undefined, respostas: SurveyAnswer | LikeDislikeAnswer) =>
  (await askAs(sandbox, String(person).padStart(4, '0'), 'POST', '/engagement/respostas', { campanhaId, respostas }))
    .body;

it('a survey goes on where the person left it and ends with its last question', async () => {
  const { _id, survey = [] } = await next(9);
  // Two of five questions are answered, one after the other; the next reading must show exactly
  // these two with a reply.
  for (const { code, options } of survey.slice(0, 2)) await answer(9, _id, { code, answer: options?.[0] ?? 'x' });
  expect((await next(9)).survey?.map(({ previousReply }) => previousReply !== undefined)).toEqual([
    true,
    true,
    false,
    false,
    false,
  ]);
  for (const { code } of survey.slice(2)) await answer(9, _id, { code, answer: '3' });
  expect(await next(9)).toEqual({});
});

it('a motive that was asked for needs five characters, and a dismissal needs none', async () => {
  const { _id } = await next(11);
  // "ruim" has four characters, one too few, so the campaign stays open.
  const dislike = (feedbackDislike: string) => answer(11, _id, { like: false, feedbackDislike, feedbackLike: '' });
  expect(await dislike('ruim')).toEqual({ r: false, errors: ['Escreva pelo menos 5 caracteres'] });
  expect((await next(11))._id).toBe(_id);
  expect(await dislike('Ficou confuso')).toEqual({ r: true });
  expect(await next(11)).toEqual({});

  const chatQuestion = await next(12);
  await answer(12, chatQuestion._id, { like: null, feedbackDislike: null, feedbackLike: null });
  expect(await next(12)).toEqual({});
});
