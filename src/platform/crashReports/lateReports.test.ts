/*
 * Checks that the crash reporter stays closed until something needs it and then learns what it
 * missed. A fake reporter and fake engine hooks write into `heard`, whose order is what the tests
 * compare.
 */
import { lateReports } from './lateReports';
import type { CrashReportOptions, CrashReports } from './types';

type ErrorHandler = (error: unknown, isFatal?: boolean) => void;

const options = { dsn: 'https://key@reports.example/1' } as CrashReportOptions;

let heard: unknown[];
let handler: ErrorHandler;
let onRejection: (id: number, error: unknown) => void;

/** Does with errors what the real reporter does: it takes them, and passes them on to the handler that stood before. */
function openReporter(): CrashReports {
  // Drops details that are undefined, such as an omitted scope, so that expectations list just
  // what was given.
  const tell =
    (kind: string) =>
    (...details: unknown[]) =>
      void heard.push([kind, ...details.filter((detail) => detail !== undefined)]);
  return {
    init() {
      heard.push('opened');
      // Read at opening time: `lateReports` must have put the phone's handler back by then, or its
      // own would stay in the chain.
      const before = handler;
      handler = (error, isFatal) => {
        heard.push(['uncaught', error, isFatal]);
        before(error, isFatal);
      };
    },
    load() {},
    setUser: tell('user'),
    setTag: tell('tag'),
    setExtra: tell('extra'),
    captureException: tell('exception'),
    captureMessage: tell('message'),
  };
}

beforeEach(() => {
  heard = [];
  // Stands for the phone's own handler, the last in the chain.
  handler = (error) => void heard.push(['the phone ends the app', error]);
  Object.assign(globalThis, {
    ErrorUtils: {
      getGlobalHandler: () => handler,
      setGlobalHandler(next: ErrorHandler) {
        handler = next;
      },
    },
    HermesInternal: {
      enablePromiseRejectionTracker({ onUnhandled }: { onUnhandled: typeof onRejection }) {
        onRejection = onUnhandled;
      },
    },
  });
});

/**
 * What the reporter is told on opening: the latest value for each key, in the order in which the
 * keys were first set. The earlier "a0" and "1" are overwritten and never sent.
 */
const person = [
  ['user', { id: 'a1' }],
  ['extra', 'phone', '2'],
];

function startWithPerson() {
  const reports = lateReports(openReporter);
  reports.init(options);
  reports.setUser({ id: 'a0' });
  reports.setExtra('phone', '1');
  reports.setUser({ id: 'a1' });
  reports.setExtra('phone', '2');
  expect(heard).toEqual([]);
  return reports;
}

// Each row holds a name, the act that opens the reporter, and what is heard after the person's
// details.
test.each<[string, (reports: CrashReports) => void, unknown[]]>([
  ['being asked to', (reports) => reports.load(), []],
  ['a report', (reports) => reports.captureMessage('broken'), [['message', 'broken']]],
  [
    'an error that nobody caught, which goes its usual way',
    () => handler('crash', true),
    [
      ['uncaught', 'crash', true],
      ['the phone ends the app', 'crash'],
    ],
  ],
  ['a promise that nobody caught', () => onRejection(1, 'refused'), [['exception', 'refused']]],
])('the reporter opens at %s, and knows who is there', (_name, act, then) => {
  const reports = startWithPerson();
  act(reports);
  expect(heard).toEqual(['opened', ...person, ...then]);

  // Once open, a further `load` does not open it again, a tag goes straight through, and an error
  // passes the reporter and the phone's handler once each.
  heard = [];
  reports.load();
  reports.setTag('screen', 'home');
  handler('later', false);
  expect(heard).toEqual([
    ['tag', 'screen', 'home'],
    ['uncaught', 'later', false],
    ['the phone ends the app', 'later'],
  ]);
});

// Without `init` there are no options to open with, so even an exception is dropped.
test('a build that reports no crashes never opens the reporter', () => {
  const reports = lateReports(openReporter);
  reports.setUser({ id: 'a1' });
  reports.captureException('broken');
  reports.load();
  expect(heard).toEqual([]);
});
