import { readFileSync } from 'node:fs';

/** The files in which the animation packages describe what their native code puts into the engine. */
const INTERFACES = {
  __workletsModuleProxy: 'node_modules/react-native-worklets/src/WorkletsModule/workletsModuleProxy.ts',
  __reanimatedModuleProxy: 'node_modules/react-native-reanimated/src/ReanimatedModule/reanimatedModuleProxy.ts',
};

/** Takes the functions that are meant for the thread of the animations, and never runs them. */
export function workletGlobals(): Record<string, object> {
  const moduleOf = (file: string) => {
    const methods = readFileSync(file, 'utf8').matchAll(/^ {2}(\w+)[<(]/gm);
    return {
      ...Object.fromEntries([...methods].map(([, name]) => [name, () => ({})])),
      getStaticFeatureFlag: () => false,
    };
  };
  return Object.fromEntries(Object.entries(INTERFACES).map(([name, file]) => [name, moduleOf(file)]));
}
