export type StarStatus = 'filled' | 'half' | 'empty';

/** A score as five stars; any fraction counts as half a star. */
export function makeStarsValues(score = 0): { value: number; status: StarStatus }[] {
  return [1, 2, 3, 4, 5].map((value) => ({ value, status: starStatus(value, score) }));
}

function starStatus(value: number, score: number): StarStatus {
  if (score >= value) {
    return 'filled';
  }
  return score > 0 && score > value - 1 ? 'half' : 'empty';
}
