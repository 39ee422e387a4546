import type { AvaliacaoQuesito } from '@/records';
import { checkIfEvaluateModalMustAppearWithQuesitos } from './storePromptRule';

const stars: AvaliacaoQuesito = { questao: 'Comida', tipoResposta: 'ESTRELAS' };
const thumbs: AvaliacaoQuesito = { questao: 'Chegou no horário?', tipoResposta: 'SIMNAO' };

test.each([
  [true, [stars, stars], [5, 5]],
  [false, [stars, stars], [5, 4]],
  [true, [stars, thumbs, thumbs], [5, false, true]],
  [false, [stars, thumbs], [5, false]],
  [false, [stars, thumbs], [4, true]],
  [true, [thumbs], [true]],
  [false, [], []],
])('the store prompt is wanted: %s, for %j answered %j', (isWanted, quesitos, answers) => {
  expect(checkIfEvaluateModalMustAppearWithQuesitos(quesitos, answers)).toBe(isWanted);
});
