/** A step before the crash: a request, a touch, a line of the console. */
export type Breadcrumb = { message?: string; data?: Record<string, unknown> };

export type CrashReportEvent = { breadcrumbs?: Breadcrumb[] } & Record<string, unknown>;

export type CrashReportOptions = {
  dsn: string;
  environment?: string;
  ignoreErrors: string[];
  enableAutoPerformanceTracing: boolean;
  enableNativeCrashHandling: boolean;
  sampleRate: number;
  tracesSampleRate: number;
  /** Whether the phone's native side notes requests as well, which `beforeBreadcrumb` never sees. */
  enableNetworkBreadcrumbs: boolean;
  beforeBreadcrumb(breadcrumb: Breadcrumb): Breadcrumb;
  /** null drops the event. */
  beforeSend(event: CrashReportEvent): CrashReportEvent | null;
};

type CrashReportScope = {
  tags?: Record<string, string>;
  extra?: Record<string, unknown>;
  user?: Record<string, string | undefined>;
};

export interface CrashReports {
  init(options: CrashReportOptions): void;
  /** Runs the reporter's code, if no error has done so yet. */
  load(): void;
  /** Stays for all later reports; null forgets the person. */
  setUser(user: Record<string, string | undefined> | null): void;
  setTag(name: string, value: string): void;
  /** A detail for the reader of all later reports; undefined takes it back. */
  setExtra(name: string, value: string | undefined): void;
  captureException(error: unknown, scope?: CrashReportScope): void;
  captureMessage(message: string, scope?: CrashReportScope): void;
}
// index exports: crashReports. Browser: kept in window.phone.records.crashReports
