import { numberLabel } from '@/helpers';

export type StarStatus = 'filled' | 'half' | 'empty';

/** A score as five stars; any fraction counts as half a star. */
export function makeStarsValues(score = 0): { value: number; status: StarStatus }[] {
  return [1, 2, 3, 4, 5].map((value) => ({ value, status: starStatus(value, score) }));
}

function starStatus(value: number, score: number): StarStatus {
  if (score >= value) {
    return 'filled';
  }
  return score > value - 1 ? 'half' : 'empty';
}

/** What a screen reader says of a row of stars. */
export function spokenScore(score: number | undefined): string {
  const label = numberLabel(score);
  return label === null ? 'Sem avaliação' : `Nota ${label} de 5`;
}
