import { HttpClientAdapter } from '@/services/http/HttpClientAdapter';

export const client = HttpClientAdapter.getInstance;

/** The refusal of a call that otherwise answers with the bare record. */
export type Refusal = { r?: false; errors: string[] };
