import type { NativeModule } from './declared/index.ts';
import { INSETS, WINDOW } from './layout.ts';
import { networkAnswers } from './network.ts';
import type { Answers, Phone } from './phone.ts';
import type { Screen } from './screen.ts';

/** Packages look for these on every phone, and call them only where they exist. */
const OPTIONAL = ['forceTouchAvailable', 'getConstants', 'getShortUrl'];

type Animation = { frames?: number[] };

const durationOf = ({ frames = [] }: Animation) => (frames.length * 1000) / 60;

/** Nothing moves here, but the app is told that an animation has ended. */
function animationAnswers({ engine, emit }: Phone): Answers {
  const START = 8;
  const start = (_id: number, _node: number, animation: Animation, onEnd: (result: object) => void) =>
    void engine.later(() => onEnd({ finished: true }), durationOf(animation));
  return {
    'NativeAnimatedModule.startAnimatingNode': start,
    'NativeAnimatedTurboModule.startAnimatingNode': start,
    // Android takes a list of numbers of operations, each followed by what belongs to it.
    'NativeAnimatedModule.queueAndExecuteBatchedOperations'(operations: unknown[]) {
      for (const [index, operation] of operations.entries()) {
        const animation = operations[index + 3];
        if (operation !== START || typeof animation !== 'object') continue;
        const result = { animationId: operations[index + 1], finished: true };
        engine.later(() => emit('onNativeAnimatedModuleAnimationFinished', result), durationOf(animation as Animation));
      }
    },
  };
}

type Stored = (error: null, values?: [string, string | null][]) => void;

function storageAnswers({ engine, stored }: Phone): Answers {
  return {
    'RNCAsyncStorage.multiGet': (keys: string[], done: Stored) =>
      void engine.later(() =>
        done(
          null,
          keys.map((key) => [key, stored.get(key) ?? null]),
        ),
      ),
    'RNCAsyncStorage.multiSet'(pairs: [string, string][], done: Stored) {
      for (const [key, value] of pairs) stored.set(key, value);
      engine.later(() => done(null));
    },
    'RNCAsyncStorage.multiRemove'(keys: string[], done: Stored) {
      for (const key of keys) stored.delete(key);
      engine.later(() => done(null));
    },
  };
}

const OPENED = 'RNBranch.initSessionSuccess';

/** The deep-link service tells of a link that has led to the app. */
export const tellOfLink = ({ emit }: Phone, params: object) => emit(OPENED, { params, error: null, uri: null });

/** The deep-link service, set up to tell what started the app when the app has begun to listen. */
function linkAnswers(phone: Phone): Answers {
  let isTold = false;
  return {
    'RNBranch.getConstants': () => ({ INIT_SESSION_SUCCESS: OPENED }),
    // Every listener calls this, and the first call alone starts the service.
    'RNBranch.notifyNativeToInit'() {
      if (!isTold) phone.engine.later(() => tellOfLink(phone, phone.link ?? {}));
      isTold = true;
    },
    'RNBranch.createUniversalObject': async () => ({ ident: '1' }),
    'RNBranch.generateShortUrl': async () => ({ url: 'https://tarvodelivery.app.link/abc' }),
  };
}

/** On iPhones this service takes no events before it is told to start. */
function eventAnswers({ platform, report }: Phone): Answers {
  let isStarted = platform === 'android';
  return {
    'FBSettings.initializeSDK'() {
      isStarted = true;
    },
    'FBAppEventsLogger.logEvent'(name: string) {
      if (!isStarted) report(`"${name}" is logged before FBSettings.initializeSDK`);
    },
  };
}

function basicAnswers(phone: Phone): Answers {
  const { platform, engine, report } = phone;
  const screen = { ...WINDOW, scale: 3, fontScale: 1, densityDpi: 480 };
  const isRunning = { app_state: 'active' };
  const openURL = async (url: string) => {
    phone.opened = url;
  };
  return {
    'PlatformConstants.getConstants': () => ({
      isTesting: false,
      reactNativeVersion: { major: 0, minor: 0, patch: 0, prerelease: null },
      ...(platform === 'android'
        ? { Version: 34, Release: '14', Brand: 'google', Model: 'Pixel 8', uiMode: 'normal' }
        : { osVersion: '17.0', systemName: 'iOS', interfaceIdiom: 'phone' }),
    }),
    'DeviceInfo.getConstants': () => ({
      Dimensions: { window: screen, screen, windowPhysicalPixels: screen, screenPhysicalPixels: screen },
    }),
    'RNCSafeAreaContext.getConstants': () => ({
      initialWindowMetrics: { insets: INSETS, frame: { x: 0, y: 0, ...WINDOW } },
    }),
    'StatusBarManager.getConstants': () => ({ HEIGHT: INSETS.top }),
    'AppState.getConstants': () => ({ initialAppState: 'active' }),
    'AppState.getCurrentAppState': (done: (state: object) => void) => void engine.later(() => done(isRunning)),
    'IntentAndroid.getInitialURL': async () => null,
    'IntentAndroid.canOpenURL': async () => true,
    'IntentAndroid.openURL': openURL,
    'LinkingManager.canOpenURL': async () => true,
    'LinkingManager.openURL': openURL,
    'ActionSheetManager.showShareActionSheetWithOptions': (
      _options: object,
      _onFail: unknown,
      onEnd: (isShared: boolean, app: string) => void,
    ) => void engine.later(() => onEnd(true, 'com.apple.UIKit.activity.Message')),
    'RNCNetInfo.getCurrentState': async () => ({ type: 'wifi', isConnected: true, isInternetReachable: true }),
    'NativePerformanceCxx.now': () => performance.now(),
    'NativeMicrotasksCxx.queueMicrotask': (task: () => void) => queueMicrotask(task),
    'NativeIdleCallbacksCxx.requestIdleCallback': (task: (deadline: object) => void) =>
      engine.later(() => task({ didTimeout: false, timeRemaining: () => 50 })),
    'RNGestureHandlerModule.installUIRuntimeBindings': () => true,
    'AnalyticsReactNative.getContextInfo': async () => ({ appVersion: '1', buildNumber: '1' }),
    'ExceptionsManager.reportException': ({ message }: { message: string }) => report(message),
  };
}

/** The native modules that the toolkit and its packages look up by name. */
export function toolkitModules(phone: Phone, { measuring }: Screen) {
  const answers: Answers = {
    ...basicAnswers(phone),
    ...storageAnswers(phone),
    ...animationAnswers(phone),
    ...linkAnswers(phone),
    ...eventAnswers(phone),
    ...networkAnswers(phone),
  };
  for (const [name, measure] of Object.entries(measuring)) answers[`NativeDOMCxx.${name}`] = measure;

  function createModule(name: string, declared: NativeModule) {
    const members: Record<string, unknown> = { ...(answers[`${name}.getConstants`]?.() as object) };
    for (const [method, { faultOf, reply }] of Object.entries(declared)) {
      members[method] = (...args: unknown[]) => {
        const fault = faultOf?.(args);
        if (fault) phone.report(`${name}.${method} is called wrongly: ${fault}`);
        return (answers[`${name}.${method}`] ?? reply)?.(...args);
      };
    }
    return new Proxy(members, {
      get(target, member, receiver) {
        // Constants are written in capitals, and no interface file lists them.
        const isMethod = typeof member === 'string' && /^[a-z]/.test(member) && !OPTIONAL.includes(member);
        if (isMethod && !(member in target)) {
          phone.report(`${name}.${member} is asked for, and does not exist on ${phone.platform}`);
        }
        return Reflect.get(target, member, receiver);
      },
    });
  }

  const modules: Record<string, object> = {
    // Without its method a flag has its default.
    NativeReactNativeFeatureFlagsCxx: {},
    // The toolkit still carries a module that asks for it, and loads that on no phone.
    UIManager: { getConstants: () => ({}) },
  };
  return (name: string): object | null => {
    const declared = phone.declared.modules[name];
    if (declared) modules[name] ??= createModule(name, declared);
    return modules[name] ?? null;
  };
}
