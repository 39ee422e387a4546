import { notifyManager, onlineManager, QueryClient } from '@tanstack/react-query';
import { network } from '@/platform/network';

/**
 * A request started without a network fails like any other, so that its screen can say so: left to itself the cache would
 * hold it back, and its loader would turn until the network returns.
 */
const networkMode = 'always';

export const queryClient = new QueryClient({
  defaultOptions: {
    // A failure shows at once, with a way to ask again. With repeats by itself, each of them would open a notice.
    queries: { refetchOnWindowFocus: false, refetchOnReconnect: true, retry: false, networkMode },
    mutations: { networkMode },
  },
});

// Draws what a press has changed, such as a button that is busy, before a second press can come.
notifyManager.setScheduler(queueMicrotask);

onlineManager.setEventListener((setOnline) =>
  network.addEventListener(({ isConnected }) => setOnline(Boolean(isConnected))),
);
