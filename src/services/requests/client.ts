import { HttpClientAdapter } from '@/services/http/HttpClientAdapter';

export const client = HttpClientAdapter.getInstance;

/** Where a call answers with the bare record, a refusal comes in its place. */
export type Refusal = { r?: false; errors: string[] };
