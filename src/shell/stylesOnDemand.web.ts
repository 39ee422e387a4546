import { StyleSheet } from 'react-native';
import { firstScreen } from '@/services/firstScreen';

type Styles = Record<string, object>;

// Bound, since the bundler has a mere name for it look it up again each time, and would find what takes its place below.
const create: (styles: Styles) => Styles = StyleSheet.create.bind(StyleSheet);

/**
 * A browser turns each style into rules of the page. Until the first screen stands it does so when a style is first used, not
 * with all others of its file. Later screens have theirs before anybody scrolls through them.
 */
function createOnDemand(styles: Styles): Styles {
  const onDemand: Styles = {};
  for (const name of Object.keys(styles)) {
    Object.defineProperty(onDemand, name, {
      enumerable: true,
      configurable: true,
      get() {
        const value = create({ [name]: styles[name] as object })[name];
        Object.defineProperty(onDemand, name, { enumerable: true, value });
        return value;
      },
    });
  }
  return onDemand;
}

Object.assign(StyleSheet, { create: createOnDemand });
firstScreen.stands.then(() => Object.assign(StyleSheet, { create }));
