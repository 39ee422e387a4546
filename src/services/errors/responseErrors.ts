import { crashReports } from '@/platform/crashReports';
import { apiClient } from '@/services/http';
import { isRequestFailure } from '@/services/http/client';
import { getFailureHandlers } from '@/services/http/failureHandlers';
import { deviceLine } from './deviceLine';

async function report(methodPath: string, message: string): Promise<void> {
  crashReports.captureMessage(`event: ${methodPath} \n ${message}`);
  if (!getFailureHandlers().getUsuario()?._id) return;
  const text = `\n        ${message} \n\n        ${await deviceLine()}\n      `;
  await apiClient.post('/analytics/app/log-error', text, { headers: { 'Content-Type': 'text/plain' } });
}

/** Reports a failed request under the name of the function that sent it; never fails itself. */
export function handleThrowError(methodPath: string, message: string): void {
  report(methodPath, message).catch(() => {});
}

/** For the end of a request: `.catch(handleResponseError({ methodPath: 'getPlace' }))` reports a failure and passes it on. */
export const handleResponseError =
  ({ methodPath }: { methodPath: string }) =>
  (failure: Error): never => {
    handleThrowError(methodPath, failure.message);
    throw failure;
  };

/**
 * What the person reads of a failure. Where the server gave no reason, the HTTP client has only English words, for
 * reports.
 */
export const textForPerson = (failure: Error): string =>
  isRequestFailure(failure) ? 'Um erro inesperado ocorreu. Por favor, tente novamente mais tarde.' : failure.message;
