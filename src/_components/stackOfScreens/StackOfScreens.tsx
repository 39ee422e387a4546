import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ComponentType, Suspense } from 'react';
import type { RouteName, RoutesIn } from '@/services/navigation/routeParams';
import { recordIdOf } from '@/services/navigation/routes';
import { useIsClockDark } from '../darkClock';
import { WaitingScreen } from '../lazyScreen';
import { returningRouter } from './returningRouter';

const Stack = createNativeStackNavigator<ParamListBase>();

/** Route names in their order, each with the screen that it shows; the first one opens. A screen types its own parameters. */
export type Screens = { readonly [Name in RouteName]?: ComponentType<never> };
/** Every screen that `RouteParams` lists for a navigator. */
export type ScreensOf<Navigator extends RouteName> = Required<Pick<Screens, RoutesIn<Navigator>>>;

type StackOfScreensProps = { screens: Screens; options?: NativeStackNavigationOptions };

/** A navigator without headers. The code of a lazy screen is loaded when it is first opened. */
export function StackOfScreens({ screens, options }: StackOfScreensProps) {
  const statusBarStyle = useIsClockDark() ? 'dark' : 'light';
  return (
    <Stack.Navigator
      // An iPhone asks the screen on show how to draw its clock and battery, not the app's status bar.
      screenOptions={{ headerShown: false, statusBarStyle, ...options }}
      screenLayout={({ children }) => <Suspense fallback={<WaitingScreen />}>{children}</Suspense>}
      UNSTABLE_router={returningRouter as never}
    >
      {Object.entries(screens).map(([name, component]) => (
        <Stack.Screen
          key={name}
          name={name}
          component={component as ComponentType}
          getId={recordIdOf(name as RouteName)}
        />
      ))}
    </Stack.Navigator>
  );
}
