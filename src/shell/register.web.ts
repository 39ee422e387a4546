import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';
import { flushSync } from 'react-dom';

/**
 * Draws in one go: otherwise the effects of the first screen would run between two frames.
 *
 * The toolkit throws and catches a few errors as it starts. While the page's script still runs, a browser with a debugger
 * reads all of it again for each: 80 ms in every test.
 */
export const register = (component: ComponentType) =>
  queueMicrotask(() => flushSync(() => registerRootComponent(component)));
