import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';
import { Platform } from 'react-native';

export function register(component: ComponentType): void {
  // A press or a timer may fail with nobody to catch it. Android would end the scripts then and leave an empty window, so it
  // is told of no fatal failure, and the app goes on as in a browser.
  if (Platform.OS === 'android') {
    const tell = ErrorUtils.getGlobalHandler();
    ErrorUtils.setGlobalHandler((error) => tell(error, false));
  }
  registerRootComponent(component);
}
