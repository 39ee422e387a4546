import { type UseQueryOptions, useQuery } from '@/services/cache';
import { useAppDispatch } from '@/store';
import { eventFailureText, sendError } from '@/store/actions/errorActions';

type ReportedQuery<Data> = UseQueryOptions<Data> & {
  queryFn: () => Promise<Data>;
  /** What failed, and the number that the server's log knows it by. */
  step: string;
  code: number;
  reportText?: (step: string, failure: unknown) => string;
};

/** A query with one attempt. A failure goes to the server's log, and what an earlier load brought stays. */
export function useReportedQuery<Data>({
  queryFn,
  step,
  code,
  reportText = eventFailureText,
  ...options
}: ReportedQuery<Data>) {
  const dispatch = useAppDispatch();
  return useQuery<Data>({
    ...options,
    queryFn: () =>
      queryFn().catch((failure) => {
        dispatch(sendError(reportText(step, failure), code));
        throw failure;
      }),
  });
}
