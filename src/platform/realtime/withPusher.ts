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
    // A plain server would otherwise be tried over TLS too, as soon as it answers late.
    ...(!isSecure && { enabledTransports: ['ws'] }),
  };
}

const optionsOf = ({ cluster, host, authorization }: RealtimeOptions): Options => ({
  cluster,
  // The client's other ways to connect load scripts from elsewhere.
  enabledTransports: ['ws', 'wss'],
  // A dead connection is noticed after the sum of both. By itself the client takes two and a half minutes.
  activityTimeout: 15_000,
  pongTimeout: 15_000,
  channelAuthorization: { transport: 'ajax', ...authorization },
  ...(host && placeOf(host)),
});

/** Milliseconds that an authorisation may take. */
const PATIENCE = 25_000;

/**
 * By itself the client waits for an authorisation without end. One that comes after a break it would use for the new
 * connection, where it does not hold.
 */
function limitAuthorization({ config, connection }: Pusher): void {
  const { channelAuthorizer } = config;
  config.channelAuthorizer = (request, callback) => {
    let isAnswered = false;
    const answer: typeof callback = (error, data) => {
      if (isAnswered) return;
      isAnswered = true;
      clearTimeout(timer);
      if (request.socketId === connection.socket_id) callback(error, data);
    };
    const timer = setTimeout(() => answer(new Error('No answer'), null), PATIENCE);
    channelAuthorizer(request, answer);
  };
}

/**
 * While the client waits for its own next try, `connect` does nothing, and `disconnect` would tell the listeners that
 * the client has given up.
 */
const connectNow = ({ connection, key }: Pusher) => connection.switchCluster(key);

/** Milliseconds without a connection before the next try. By itself the client lets up to a minute pass. */
const LONGEST_BREAK = 30_000;

function keepTrying(client: Pusher): void {
  let nextTry: ReturnType<typeof setTimeout>;
  client.connection.bind('state_change', ({ current }: { current: string }) => {
    clearTimeout(nextTry);
    if (current === 'unavailable') nextTry = setTimeout(() => connectNow(client), LONGEST_BREAK);
  });
}

const GIVEN_UP = ['unavailable', 'failed', 'disconnected'];

function joinChannel(client: Pusher, name: string): RealtimeChannel {
  const channel = client.subscribe(name);
  channel.bind('pusher:subscription_error', () => {
    // When the service itself refuses, the client goes on waiting and would not ask again.
    channel.subscriptionPending = false;
  });
  return {
    bind: (event, listener) => void channel.bind(event, listener),
    unbind: (event, listener) => void channel.unbind(event, listener),
    trigger: (event, data) => channel.subscribed && Boolean(channel.trigger(event, data)),
    rejoin() {
      // Not while the client is connecting: each message calls `rejoin`, and would break off a slow try.
      if (GIVEN_UP.includes(client.connection.state)) connectNow(client);
      client.subscribe(name);
    },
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
    limitAuthorization(client);
    keepTrying(client);
    let isOver = false;
    return {
      subscribe: (name) => joinChannel(client, name),
      onUnavailable(listener) {
        for (const state of GIVEN_UP) {
          client.connection.bind(state, () => !isOver && listener(state === 'unavailable'));
        }
      },
      isUnavailable: () => GIVEN_UP.includes(client.connection.state),
      disconnect() {
        isOver = true;
        // The client sends with a short delay: what was sent just now leaves before the connection ends.
        setTimeout(() => client.disconnect());
      },
    };
  },
});
