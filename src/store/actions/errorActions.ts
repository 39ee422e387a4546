import { deviceLine } from '@/services/errors';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { SYSTEM_ACTIONS } from '../actionTypes';

const setDebugErrorCode = (codes: number[]) => ({ type: SYSTEM_ACTIONS.SET_DEBUG_ERROR_CODE, payload: codes });

const errorOf = (failure: unknown): Error => (failure instanceof Error ? failure : new Error(String(failure)));

/** A failure's message and trace, as most reports quote them. */
export function failureText(failure: unknown): string {
  const { message, stack } = errorOf(failure);
  return `${message}\n ${stack} \n`;
}

/** The other form of a report: the step that failed, and the message. */
export const eventFailureText = (event: string, failure: unknown): string =>
  `\n        event: "${event}"\n        ${errorOf(failure).message}\n      `;

async function sendReport(text: string): Promise<void> {
  try {
    await Requests.registraExecutionException(`\n          ${text}\n          ${await deviceLine()}\n        `);
  } catch {
    // A report that is lost is not reported.
  }
}

/** Reports a failure to the server's log, each code once in a run of the app. */
export const sendError =
  (text: string, code: number): AppThunk =>
  (dispatch, getState) => {
    const { debugErrorCodeIdentifier } = getState().system;
    if (debugErrorCodeIdentifier.includes(code)) return;
    dispatch(setDebugErrorCode([...debugErrorCodeIdentifier, code]));
    sendReport(text);
  };
