import { latestOnly } from '@/services/latest';

const sessions = latestOnly();
let session = sessions.begin();

/** Called when somebody signs in or out: replies to what was asked for the person before are dropped from then on. */
export const beginSession = (): void => {
  session = sessions.begin();
};

export const currentSession = () => session;

export type Session = ReturnType<typeof currentSession>;
