import { TIPO_QUESITO_AVALIACAO } from '@/config/constants';
import type { AvaliacaoQuesito, EvaluationAnswer } from '@/records';

const BEST = 5;

/** A person who is fully happy with an order is asked to rate the app too. */
export function checkIfEvaluateModalMustAppearWithQuesitos(
  quesitos: AvaliacaoQuesito[] = [],
  answers: EvaluationAnswer[],
): boolean {
  const asks = (kind: AvaliacaoQuesito['tipoResposta']) => quesitos.some(({ tipoResposta }) => tipoResposta === kind);
  const hasStars = asks(TIPO_QUESITO_AVALIACAO.ESTRELAS);
  const hasThumbs = asks(TIPO_QUESITO_AVALIACAO.SIMNAO);
  const isBest = answers.every((answer) => typeof answer === 'boolean' || answer >= BEST);
  return (hasStars || hasThumbs) && (!hasStars || isBest) && (!hasThumbs || answers.includes(true));
}
