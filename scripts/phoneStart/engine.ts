import { types } from 'node:util';
import { createContext, runInContext, Script } from 'node:vm';

/** What this machine's engine has and the one of phones lacks. */
const MISSING = ['crypto', 'WebAssembly', 'SharedArrayBuffer', 'Atomics'];

/** The script engine of a phone: its language, timers, and nothing of Node. */
export function startEngine(onError: (error: unknown) => void) {
  const scope = createContext({});
  runInContext(MISSING.map((name) => `delete globalThis.${name};`).join(''), scope);
  const globals = runInContext('globalThis', scope) as Record<string, unknown>;

  // The stand-ins throw errors of Node, which are no instances of the app's own `Error`. On a phone they would be.
  const InnerError = globals.Error as ErrorConstructor;
  const isInstance = Function.prototype[Symbol.hasInstance];
  Object.defineProperty(InnerError, Symbol.hasInstance, {
    value(this: unknown, value: unknown) {
      return isInstance.call(this, value) || (this === InnerError && types.isNativeError(value));
    },
  });

  const timers = new Set<NodeJS.Timeout>();
  const timerOf =
    (start: typeof setTimeout | typeof setInterval) =>
    (task: (...args: unknown[]) => void, milliseconds = 0, ...args: unknown[]) => {
      const timer = start(() => {
        try {
          task(...args);
        } catch (error) {
          onError(error);
        }
      }, milliseconds);
      timers.add(timer);
      return timer;
    };
  const later = timerOf(setTimeout);

  Object.assign(globals, {
    global: globals,
    setTimeout: later,
    setInterval: timerOf(setInterval),
    clearTimeout,
    clearInterval,
    requestAnimationFrame: (task: (time: number) => void) => later(() => task(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    TextEncoder,
    atob,
    btoa,
    HermesInternal: {
      hasPromise: () => true,
      getRuntimeProperties: () => ({}),
      enablePromiseRejectionTracker() {},
    },
  });

  return {
    globals,
    later,
    run(code: string, filename: string, cachedData?: Buffer): Script {
      const script = new Script(code, { filename, cachedData });
      script.runInContext(scope);
      return script;
    },
    stop: () => timers.forEach((timer) => void clearTimeout(timer)),
  };
}

export type Engine = ReturnType<typeof startEngine>;
