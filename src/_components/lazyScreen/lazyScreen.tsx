import { type ComponentType, type FunctionComponent, type ReactElement, useEffect, useState } from 'react';
import { normalizeWidPx } from '@/config/theme';
import { isLost, loadCode } from '@/services/loadCode';
import { GeneralError } from '../generalError';
import { WaitingScreen } from './WaitingScreen';

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

type Code<Props> = {
  load: () => Promise<ComponentType<Props>>;
  /** Once it has been loaded. */
  Screen?: ComponentType<Props>;
};

type LazyScreen<Props> = FunctionComponent<Props> & {
  /** Loads the code before the screen is shown, which then stands at once. */
  preload: () => Promise<void>;
};

function codeOf<Props>(load: Load<Props>): Code<Props> {
  const code: Code<Props> = {
    async load() {
      const loaded = await loadCode(load);
      code.Screen = loaded.default;
      return loaded.default;
    },
  };
  return code;
}

/**
 * A component whose code is loaded when it is first shown. React's own `lazy` would leave its fallback on show for 300 ms at
 * least, however soon the code is there, and never ask again for code that got lost.
 */
export function lazyScreen<Props extends object>(
  load: Load<Props>,
  fallback: ReactElement | null = <WaitingScreen />,
): LazyScreen<Props> {
  const code = codeOf(load);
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
  // A fault in the code itself goes to the error boundary around the screen.
  if (!isLost(failure)) throw failure;
  return <GeneralError buttonText="recarregar" onButtonPress={load} containerStyle={{ minHeight: LEAST_HEIGHT }} />;
}

/** Gives the error page its room in a dialog too, which is only as high as what it holds. */
const LEAST_HEIGHT = normalizeWidPx(400);
