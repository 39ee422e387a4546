import type { Database } from '../server/database.ts';
import { digitsOf } from '../server/text.ts';
import { newUser, type StoredUser } from './users.ts';

/** What a code typed at the app leads to; the right one is always 1234. */
type CodeOutcome = 'right' | 'wrong' | 'incomplete' | 'broken';

export function outcomeOfCode(code: unknown): CodeOutcome {
  if (code === '1234') return 'right';
  if (code === '2222') return 'incomplete';
  return code === '3333' ? 'broken' : 'wrong';
}

type SmsOutcome = { error?: string; isBroken?: boolean; delayMs?: number };

/** What happens when a number asks for a code: some endings stand for the ways in which that can fail. */
export function outcomeOfSms(phone: string): SmsOutcome {
  const digits = digitsOf(phone);
  if (!/^55[1-9]\d{10}$/.test(digits)) return { error: 'Número inválido' };
  switch (digits.slice(-4)) {
    case '9001':
      return { error: 'Número inválido' };
    case '9002':
      return { error: 'Seu código está chegando' };
    case '9003':
      return { error: 'Limite diário atingido' };
    case '9004':
      return { isBroken: true };
    case '9005':
      return { delayMs: 5000 };
    default:
      return {};
  }
}

export const userByPhone = (db: Database, phone: string): StoredUser | undefined =>
  db.users.find(({ celular }) => celular === digitsOf(phone));

/** Any valid number may sign in: an unknown one is a new person. */
export function signIn(db: Database, phone: string): StoredUser {
  const known = userByPhone(db, phone);
  if (known) return known;
  const digits = digitsOf(phone);
  const user = newUser(db.nextId('a1'), `user-${digits}`, digits);
  return db.users.set(user._id, user);
}
