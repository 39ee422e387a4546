import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { type ComponentType, type FunctionComponent, type ReactElement, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { isLost, loadCode } from '@/services/loadCode';
import { BackArrow } from '../backArrow';
import { GeneralError } from '../generalError';
import { WaitingScreen } from './WaitingScreen';

type PropsOf<Screen> = Screen extends ComponentType<infer Props extends object> ? Props : never;

type Code<Props> = {
  load: () => Promise<ComponentType<Props>>;
  /** Once it has been loaded. */
  Screen?: ComponentType<Props>;
};

type LazyScreen<Props> = FunctionComponent<Props> & {
  /** Loads the code before the screen is shown, which then stands at once. */
  preload: () => Promise<void>;
};

function codeOf<Props>(load: () => Promise<ComponentType<Props>>): Code<Props> {
  const code: Code<Props> = {
    async load() {
      code.Screen = await load();
      return code.Screen;
    },
  };
  return code;
}

/**
 * A component whose code is loaded when it is first shown:
 *
 *     const HelpScreen = lazyScreen(() => import('./HelpScreen'), 'HelpScreen');
 *
 * React's own `lazy` would leave its fallback on show for 300 ms at least, however soon the code is there, and never ask
 * again for code that got lost. A component whose `fallback` is null shows no error page either: put it into a
 * `FailsAlone`.
 */
export function lazyScreen<Name extends string, Module extends Record<Name, ComponentType<never>>>(
  load: () => Promise<Module>,
  name: Name,
  fallback: ReactElement | null = <WaitingScreen />,
): LazyScreen<PropsOf<Module[Name]>> {
  type Props = PropsOf<Module[Name]>;
  const code = codeOf(async () => (await loadCode(load))[name] as ComponentType<Props>);
  const preload = async () => {
    // A failure shows when the screen opens, which loads the code again.
    if (!code.Screen) await code.load().catch(() => {});
  };
  return Object.assign((props: Props) => <LoadedScreen code={code} fallback={fallback} props={props} />, { preload });
}

type LoadedScreenProps<Props> = { code: Code<Props>; fallback: ReactElement | null; props: Props };

function LoadedScreen<Props extends object>({ code, fallback, props }: LoadedScreenProps<Props>) {
  const [{ Screen, failure }, setOutcome] = useState<{ Screen?: ComponentType<Props>; failure?: Error }>(code);

  const load = () => {
    setOutcome({});
    code.load().then(
      (loaded) => setOutcome({ Screen: loaded }),
      (reason) => setOutcome({ failure: reason }),
    );
  };
  useEffect(() => {
    if (!Screen) load();
  }, []);

  if (Screen) return <Screen {...props} />;
  if (!failure) return fallback;
  // Only code that was lost on its way is worth another try. Every other failure goes to the error boundary around the
  // screen, and so does that of a component without a fallback: nobody waits for it.
  if (!isLost(failure) || fallback === null) throw failure;
  const error = <GeneralError buttonText="recarregar" onButtonPress={load} containerStyle={styles.error} />;
  if (!isAboveAnother(props)) return error;
  return (
    <View style={styles.screen}>
      <BackArrow />
      {error}
    </View>
  );
}

/**
 * Whether there is a screen beneath, so that the error page needs a way back. A tab has the tab bar instead. A
 * component that is no screen gets no `navigation`, and has the way back of the screen around it.
 */
function isAboveAnother({ navigation }: { navigation?: NavigationProp<ParamListBase> }): boolean {
  const { type, index } = navigation?.getState() ?? {};
  // The first screen of a stack has none beneath it there, but the whole stack may lie above another screen.
  return type === 'stack' && (index !== 0 || isAboveAnother({ navigation: navigation?.getParent() }));
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  /** Gives the error page its room in a dialog too, which is only as high as what it holds. */
  error: { minHeight: normalizeWidPx(400) },
});
