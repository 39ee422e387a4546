import { alerts } from '@/platform/alerts';
import { firebaseAnalytics } from '@/platform/analytics';
import { settings } from '@/platform/settings';

export async function startFirebase(): Promise<void> {
  if (!settings.FIREBASE_CONFIG) return;
  try {
    await firebaseAnalytics.initialise(settings.FIREBASE_CONFIG);
  } catch (error) {
    alerts.alert('Erro', String(error));
  }
}
