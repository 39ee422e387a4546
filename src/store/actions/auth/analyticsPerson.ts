import { ENV } from '@/config/constants';
import { APP_VERSION } from '@/config/environment';
import { firebaseAnalytics } from '@/platform/analytics';
import { crashReports } from '@/platform/crashReports';
import type { Usuario } from '@/records';
import { AnalyticsAdapter, callService, logFirebaseEvent } from '@/services/analytics';

const PHONE = 'usuario.celular';
const EMAIL = 'usuario.email';

/** From now on analytics and crash reports name this person. */
export function introduceToAnalytics({ _id, nome, celular, email, cpf }: Usuario): void {
  try {
    AnalyticsAdapter.identifyUser(_id, { phone: celular, name: nome, email, cpf });
    callService(() => firebaseAnalytics.setUserId(_id));
    logFirebaseEvent('login', { step: 'acesso' });
    if (ENV === 'DEV') return;
    crashReports.setUser({ id: _id, username: nome ?? '' });
    crashReports.setTag('bundle.number', APP_VERSION);
    crashReports.setExtra(PHONE, celular);
    // Also without an e-mail: otherwise that of the person before would stay, beside this one's name.
    crashReports.setExtra(EMAIL, email || undefined);
  } catch {
    // The sign-in goes on without the statistics.
  }
}

/** From now on analytics and crash reports name nobody: the next on this phone may be another person, or a guest. */
export function forgetInAnalytics(): void {
  AnalyticsAdapter.reset();
  callService(() => firebaseAnalytics.setUserId(null));
  crashReports.setUser(null);
  crashReports.setExtra(PHONE, undefined);
  crashReports.setExtra(EMAIL, undefined);
}
