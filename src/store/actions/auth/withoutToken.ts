import type { Usuario } from '@/records';

/** The person's record as error reports may quote it. */
export const withoutToken = ({ token: _, ...usuario }: Partial<Usuario>) => usuario;
