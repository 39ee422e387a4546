import { HttpClientAdapter } from '@/services/http/HttpClientAdapter';

export const client = HttpClientAdapter.getInstance;

/** What a call that answers with the bare record sends in its place when it refuses. */
export type Refusal = { r?: false; errors: string[] };
