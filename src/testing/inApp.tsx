import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { QueryClientProvider, queryClient } from '@/services/cache';
import { type AppStore, setupStore } from '@/store';

/** Options for `render` and `renderHook`: lays around what is tested what the app lays around its screens. */
export const inApp = (store: AppStore = setupStore()) => ({
  wrapper: ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
    </Provider>
  ),
});
