/** The status of the reply that a request failed with; undefined when none came. */
export const statusOf = (failure: unknown): number | undefined =>
  (failure as { response?: { status?: number } }).response?.status;
