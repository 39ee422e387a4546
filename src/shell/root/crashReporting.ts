import { ENV, SENTRY_DSN } from '@/config/constants';
import { type CrashReportEvent, crashReports } from '@/platform/crashReports';
import { BASE_REQUEST_TIMEOUT } from '@/services/http/apiClient';

/** What a broken connection or the store's own complaint leaves behind says nothing about the app. */
const NOISE = ['Network Error', 'Actions may not have an undefined "type" property'];

const isNoise = ({ breadcrumbs }: CrashReportEvent) =>
  breadcrumbs?.some(({ message }) => NOISE.some((text) => message?.includes(text))) ?? false;

export function startCrashReports(): void {
  if (ENV === 'DEV' || ENV === 'STAGE') return;
  crashReports.init({
    dsn: SENTRY_DSN,
    environment: ENV,
    ignoreErrors: ['__thread_entry', `timeout of ${BASE_REQUEST_TIMEOUT}ms`],
    enableAutoPerformanceTracing: false,
    enableNativeCrashHandling: true,
    sampleRate: 0.25,
    tracesSampleRate: 0,
    beforeSend: (event) => (isNoise(event) ? null : event),
  });
}
