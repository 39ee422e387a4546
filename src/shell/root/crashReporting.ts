import { ENV, SENTRY_DSN } from '@/config/constants';
import { type Breadcrumb, type CrashReportEvent, crashReports } from '@/platform/crashReports';
import { BASE_REQUEST_TIMEOUT } from '@/services/http/apiClient';

/**
 * Reports with one of these steps before the crash say nothing about the app: a broken connection, or the store's own
 * complaint, which a release shortens.
 */
const NOISE = ['Network Error', 'Actions may not have an undefined "type" property', 'Minified Redux error #8;'];

const isNoise = ({ breadcrumbs }: CrashReportEvent) =>
  breadcrumbs?.some(({ message }) => NOISE.some((text) => message?.includes(text))) ?? false;

/** An address without its query and the numbers in its path: they tell who the person is and where they live. */
const withoutPerson = (address: string): string => address.replace(/[?#].*$/s, '').replace(/\/[+%\d]+(?=\/|$)/g, '/*');

const isAddress = (value: unknown): value is string => typeof value === 'string' && /^(https?:\/)?\//.test(value);

function withoutPeoplesAddresses(breadcrumb: Breadcrumb): Breadcrumb {
  const members = Object.entries(breadcrumb.data ?? {});
  const data = members.map(([name, value]) => [name, isAddress(value) ? withoutPerson(value) : value]);
  return breadcrumb.data ? { ...breadcrumb, data: Object.fromEntries(data) } : breadcrumb;
}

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
    enableNetworkBreadcrumbs: false,
    beforeBreadcrumb: withoutPeoplesAddresses,
    beforeSend: (event) => (isNoise(event) ? null : event),
  });
}
