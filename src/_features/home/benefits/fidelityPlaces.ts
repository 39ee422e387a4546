import { LISTA_TIPO } from '@/config/constants';

/** Those that take part in the fidelity card. */
export const FIDELITY_PLACES = { listaTipo: LISTA_TIPO.FIDELITY_CARD };
