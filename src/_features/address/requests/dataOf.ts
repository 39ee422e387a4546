import type { ApiResponse } from '@/records';

/** What a reply holds. A refusal may come without a reason, and is one all the same. */
export function dataOf<Data>({ data: reply }: { data: ApiResponse<Data> }): Data {
  if (reply.r === false) throw new Error(reply.message ?? '');
  return reply.data as Data;
}
