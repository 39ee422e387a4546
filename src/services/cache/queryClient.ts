import { onlineManager, QueryClient } from '@tanstack/react-query';
import { network } from '@/platform/network';

export const queryClient = new QueryClient({ defaultOptions: { queries: { refetchOnWindowFocus: false } } });

onlineManager.setEventListener((setOnline) =>
  network.addEventListener(({ isConnected }) => setOnline(Boolean(isConnected))),
);
