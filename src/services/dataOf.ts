import type { ApiResponse } from '@/records';

type Reply<Data> = ApiResponse<Data> | null | undefined;

const WITHOUT_TEXT = 'Ocorreu um erro na sua solicitação.';

/** What an answer holds, if anything. A refusal fails in the server's words, and also when the server gave none. */
export function optionalDataOf<Data>(reply: Reply<Data>): Data | undefined {
  if (reply?.r === false || reply?.errors) {
    throw new Error(reply.message || reply.errors?.join(' - ') || WITHOUT_TEXT);
  }
  return reply?.data;
}

const isGiven = (data: unknown) => data !== undefined;

/**
 * What an answer holds. It fails when the server refused, and when nothing came that the caller can read:
 *
 *     const { data: reply } = await apiClient.get<ApiResponse<Coupon[]>>('/coupons');
 *     return dataOf(reply, Array.isArray);
 */
export function dataOf<Data>(reply: Reply<Data>, isExpected: (data: unknown) => boolean = isGiven): Data {
  const data = optionalDataOf(reply);
  if (!isExpected(data)) throw new Error(WITHOUT_TEXT);
  return data as Data;
}

/** For an answer that is a bare yes or no. An empty one is neither, and fails. */
export function booleanOf(body: unknown): boolean {
  if (typeof body !== 'boolean') throw new Error(WITHOUT_TEXT);
  return body;
}

/** For an answer that is a bare list. */
export function listOf<Item>(body: Item[] | undefined): Item[] {
  if (!Array.isArray(body)) throw new Error(WITHOUT_TEXT);
  return body;
}
