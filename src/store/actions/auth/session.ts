import { latestOnly } from '@/services/latest';

const sessions = latestOnly();
let session = sessions.begin();

/** Somebody signs in or out: what was asked for the one before may no longer write. */
export const beginSession = (): void => {
  session = sessions.begin();
};

export const currentSession = () => session;

export type Session = ReturnType<typeof currentSession>;
