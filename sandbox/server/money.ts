import type { Reais } from '../../src/records/common';

/** To the nearest cent; a half goes up, also where the binary number lies a little below it. */
export const roundToCents = (value: number): Reais => Math.round(value * 100 + 1e-6) / 100;

/** "R$ 1.234,50" */
export const moneyText = (value: Reais): string =>
  `R$ ${value.toLocaleString('pt-BR', { minimumFractionDigits: 2, maximumFractionDigits: 2 })}`;
