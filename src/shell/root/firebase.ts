import { alerts } from '@/platform/alerts';
import { firebaseAnalytics } from '@/platform/analytics';
import { settings } from '@/platform/settings';

export function startFirebase(): void {
  if (!settings.FIREBASE_CONFIG) return;
  firebaseAnalytics.initialise(settings.FIREBASE_CONFIG).catch((error: unknown) => alerts.alert('Erro', String(error)));
}
