import { type ComponentType, type FunctionComponent, type ReactElement, useEffect, useState } from 'react';
import { WaitingScreen } from './WaitingScreen';

type Code<Props> = {
  load: () => Promise<{ default: ComponentType<Props> }>;
  /** Once it has been shown. */
  Screen?: ComponentType<Props>;
};

/**
 * A component whose code is loaded when it is first shown. React's own `lazy` would leave its fallback on show for 300 ms at
 * least, however soon the code is there.
 */
export function lazyScreen<Props extends object>(
  load: Code<Props>['load'],
  fallback: ReactElement = <WaitingScreen />,
): FunctionComponent<Props> {
  const code: Code<Props> = { load };
  return (props) => <LoadedScreen code={code} fallback={fallback} props={props} />;
}

type LoadedScreenProps<Props> = { code: Code<Props>; fallback: ReactElement; props: Props };

function LoadedScreen<Props extends object>({ code, fallback, props }: LoadedScreenProps<Props>) {
  const [{ Screen, failure }, setOutcome] = useState<{ Screen?: ComponentType<Props>; failure?: Error }>(code);

  useEffect(() => {
    if (Screen) return;
    code.load().then(
      (loaded) => {
        code.Screen = loaded.default;
        setOutcome({ Screen: loaded.default });
      },
      (reason) => setOutcome({ failure: reason }),
    );
  }, []);

  // It goes to whoever catches the faults of a screen.
  if (failure) throw failure;
  return Screen ? <Screen {...props} /> : fallback;
}
