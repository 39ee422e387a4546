import type { Script } from 'node:vm';
import { BUNDLE_NAME, type Bundle } from './bundle.ts';
import { startEngine } from './engine.ts';
import { expoGlobal } from './expoModules.ts';
import { isExported } from './imports.ts';
import type { Phone } from './phone.ts';
import { createScheduler } from './scheduler.ts';
import { createScreen } from './screen.ts';
import { tellOfLink, toolkitModules } from './toolkitModules.ts';
import { workletGlobals } from './worklets.ts';

type Start = Pick<Phone, 'platform' | 'declared' | 'origin' | 'stored' | 'link' | 'onShow'> & {
  /** `cachedData` is what an earlier start has compiled of the same code. */
  bundle: Bundle & { cachedData?: Buffer };
};

type AppRegistry = { runApplication: (name: string, options: object) => void };

/** Starts the app on a phone of its own. */
export function startApp({ bundle, ...start }: Start) {
  const problems = new Set<string>();
  const report = (problem: string) => void problems.add(problem);
  const fail = (error: unknown) => report(bundle.explain(error));
  const engine = startEngine(fail);
  const { globals } = engine;
  const emit: Phone['emit'] = (event, payload) =>
    (globals.__rctDeviceEventEmitter as Pick<Phone, 'emit'>).emit(event, payload);
  const phone: Phone = { ...start, engine, emit, report };
  const screen = createScreen(phone);
  const moduleOf = toolkitModules(phone, screen);
  const callable = new Map<string, () => unknown>();

  Object.assign(globals, workletGlobals(), {
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, open: () => unknown) => void callable.set(name, open),
    RN$handleException(error: unknown) {
      fail(error);
      return true;
    },
    RN$LegacyInterop_UIManager_getConstants: () => structuredClone(start.declared.legacyViews),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    nativeLoggingHook() {},
    nativeModuleProxy: new Proxy({}, { get: (_, name) => (typeof name === 'string' ? moduleOf(name) : undefined) }),
    __turboModuleProxy: moduleOf,
    __nativeComponentRegistry__hasComponent: screen.hasView,
    nativeFabricUIManager: screen.painter,
    nativeRuntimeScheduler: createScheduler(engine),
    expo: expoGlobal(phone),
  });

  const load = (module: number) => (globals.__r as (module: number) => unknown)(module);
  process.on('unhandledRejection', fail);
  let script: Script | undefined;
  try {
    script = engine.run(bundle.code, BUNDLE_NAME, bundle.cachedData);
    const registry = callable.get('AppRegistry')?.() as AppRegistry | undefined;
    registry?.runApplication('main', { rootTag: 1, initialProps: {} });
  } catch (error) {
    fail(error);
  }

  return {
    globals,
    script,
    problems,
    texts: screen.texts,
    press: screen.press,
    type: screen.type,
    pressable: screen.pressable,
    opened: () => phone.opened,
    follow: (link: object) => tellOfLink(phone, link),
    explain: bundle.explain,
    /**
     * Loads also what the app loads on the way, such as screens that were not opened. A package may have another file for
     * phones than for browsers and tests: what is imported must be there too.
     */
    loadEverything() {
      for (const [file, { id, imports }] of bundle.ownModules) {
        load(id);
        for (const { from, name } of imports) {
          if (!isExported(load(from), name)) report(`${file} imports "${name}" from a module that has none on a phone`);
        }
      }
    },
    exportsOf(file: string) {
      const module = bundle.ownModules.get(file);
      return module && load(module.id);
    },
    stop() {
      engine.stop();
      process.off('unhandledRejection', fail);
    },
  };
}

export type App = ReturnType<typeof startApp>;
