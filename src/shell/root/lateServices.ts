import { appState } from '@/platform/appState';
import { crashReports } from '@/platform/crashReports';
import { holdServiceCalls, releaseServiceCalls } from '@/services/analytics';
import { firstScreen } from '@/services/firstScreen';
import { inQuietMoment } from '@/services/quietMoment';
import { startFirebase } from './firebase';

const PATIENCE = 5000;

// The event client reports by itself when the app is opened and left, from the moment its module runs.
const startSegment = async () => void (await import('@/services/analytics/segmentClient'));

/** Nobody sees the work of these services: they start one by one, in idle moments, once the first screen stands. */
export async function startLateServices(): Promise<void> {
  holdServiceCalls();
  setTimeout(firstScreen.announce, PATIENCE);
  // A person who leaves the app before that is counted too.
  const leaving = appState.addChangeListener((state) => state !== 'active' && firstScreen.announce());
  await firstScreen.stands;
  leaving.remove();
  for (const run of [crashReports.load, startFirebase, startSegment, releaseServiceCalls]) {
    inQuietMoment({ name: run.name, run });
  }
}
