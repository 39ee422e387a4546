import type { CrashReportOptions, CrashReports } from './types';

type ErrorHandler = (error: unknown, isFatal?: boolean) => void;

type ScriptEngine = {
  ErrorUtils: { getGlobalHandler(): ErrorHandler; setGlobalHandler(handler: ErrorHandler): void };
  HermesInternal?: {
    enablePromiseRejectionTracker?(options: {
      allRejections: boolean;
      onUnhandled: (id: number, error: unknown) => void;
    }): void;
  };
};

/**
 * The reporter is a sixth of all the code that a start would run, and most starts have nothing to report: it is opened by
 * the first report or by `load`, whichever comes first, and then told what it has missed.
 */
export function lateReports(open: () => CrashReports): CrashReports {
  const engine = globalThis as unknown as ScriptEngine;
  let options: CrashReportOptions | undefined;
  let reports: CrashReports | undefined;
  let stopCatching = () => {};
  const missed = new Map<string, (reports: CrashReports) => void>();

  function load(): CrashReports | undefined {
    if (reports || !options) return reports;
    stopCatching();
    reports = open();
    reports.init(options);
    for (const tell of missed.values()) tell(reports);
    missed.clear();
    return reports;
  }

  /** Catches errors until the reporter does: the first one opens the reporter, which then handles it like any other. */
  function catchErrors(): void {
    const { ErrorUtils, HermesInternal } = engine;
    const handler = ErrorUtils.getGlobalHandler();
    stopCatching = () => ErrorUtils.setGlobalHandler(handler);
    ErrorUtils.setGlobalHandler((error, isFatal) => {
      try {
        load();
      } finally {
        ErrorUtils.getGlobalHandler()(error, isFatal);
      }
    });
    HermesInternal?.enablePromiseRejectionTracker?.({
      allRejections: true,
      onUnhandled: (_id, error) => load()?.captureException(error),
    });
  }

  function tell(what: string, call: (reports: CrashReports) => void): void {
    if (reports) call(reports);
    else missed.set(what, call);
  }

  return {
    init(given) {
      if (options) return;
      options = given;
      catchErrors();
    },
    load: () => void load(),
    setUser: (user) => tell('user', (to) => to.setUser(user)),
    setTag: (name, value) => tell(`tag ${name}`, (to) => to.setTag(name, value)),
    setExtra: (name, value) => tell(`extra ${name}`, (to) => to.setExtra(name, value)),
    captureException: (error, scope) => load()?.captureException(error, scope),
    captureMessage: (message, scope) => load()?.captureMessage(message, scope),
  };
}
