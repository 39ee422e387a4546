import type Pusher from 'pusher-js';
import type { Options } from 'pusher-js';
import type { Realtime, RealtimeChannel, RealtimeOptions } from './types';

type Service = new (key: string, options: Options) => Pusher;

function placeOf(host: string): Partial<Options> {
  const { hostname, port, protocol } = new URL(host);
  const isSecure = protocol === 'https:';
  return {
    wsHost: hostname,
    wsPort: Number(port || 80),
    wssPort: Number(port || 443),
    forceTLS: isSecure,
  };
}

const optionsOf = ({ cluster, host, authorization }: RealtimeOptions): Options => ({
  cluster,
  // Its other ways to connect load scripts from elsewhere.
  enabledTransports: ['ws', 'wss'],
  channelAuthorization: { transport: 'ajax', ...authorization },
  ...(host && placeOf(host)),
});

function joinChannel(client: Pusher, name: string): RealtimeChannel {
  const channel = client.subscribe(name);
  return {
    bind: (event, listener) => void channel.bind(event, listener),
    unbind: (event, listener) => void channel.unbind(event, listener),
    trigger: (event, data) => channel.subscribed && Boolean(channel.trigger(event, data)),
    rejoin: () => void client.subscribe(name),
    leave() {
      channel.unbind();
      client.unsubscribe(name);
    },
  };
}

/** What the service's clients for phones and for browsers have in common. */
export const withPusher = (Client: Service): Realtime => ({
  connect({ key, ...options }) {
    const client = new Client(key, optionsOf(options as RealtimeOptions));
    let isOver = false;
    return {
      subscribe: (name) => joinChannel(client, name),
      onUnavailable(listener) {
        for (const state of ['unavailable', 'failed', 'disconnected']) {
          client.connection.bind(state, () => !isOver && listener());
        }
      },
      disconnect() {
        isOver = true;
        // The client sends with a short delay: what was sent just now leaves before the connection ends.
        setTimeout(() => client.disconnect());
      },
    };
  },
});
