import { TIPO_CALCULO } from '@/config/constants';

const CATEGORY_IDS: Record<string, number> = {
  GAS_AGUA: 1,
  SUPERMERCADO: 2,
  MEDICAMENTOS: 3,
  HORTIFRUTI: 4,
  NATURAIS: 5,
  REFEICAO: 6,
  LANCHES: 7,
  COMIDA_ORIENTAL: 8,
  GELADOS: 9,
  PIZZA: 10,
  SOBREMESAS: 11,
  BEBIDAS: 12,
  VARIEDADES: 13,
  FRIOS: 14,
  ACOUGUE: 15,
};

/** The ids by which analytics events name a place's categories: "10, 12". */
export const checkCategoriesSiglaAndReturnId = (siglas: string[]): string =>
  siglas.flatMap((sigla) => CATEGORY_IDS[sigla] ?? []).join(', ');

/** How a variation's chosen options add to the price, as text. */
export function labelTipoCalculo(kind: string | null | undefined): string {
  if (kind === TIPO_CALCULO.SOMA_TOTAL) return 'Soma Total';
  return kind === TIPO_CALCULO.MAIOR_VALOR ? 'Maior Valor' : '';
}
