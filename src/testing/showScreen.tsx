import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import type { AppStore } from '@/store';
import { inApp } from './inApp';

const navigation = { isFocused: () => true, addListener: () => () => {}, navigate: () => {} };

/** Renders a screen as if it had been opened with these parameters, and stood alone. */
export const showScreen = (store: AppStore, screen: ReactElement, params = {}) =>
  render(
    <NavigationContext.Provider value={navigation as never}>
      <NavigationRouteContext.Provider value={{ key: 'screen', name: 'screen', params }}>
        {screen}
      </NavigationRouteContext.Provider>
    </NavigationContext.Provider>,
    inApp(store),
  );
