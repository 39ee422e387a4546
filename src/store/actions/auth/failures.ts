/** The status of the reply that a request failed with; undefined when none came, or one that could not be read. */
export function statusOf(failure: unknown): number | undefined {
  const { status = 0 } = (failure as { response?: { status?: number } }).response ?? {};
  return status < 400 ? undefined : status;
}
