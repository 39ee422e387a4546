export type RealtimeOptions = {
  /** The application, as the service knows it. */
  key: string;
  cluster: string;
  /** Address of a server that speaks for the service; missing: the cluster's own. */
  host?: string;
  /** The server that lets people into private channels. */
  authorization: { endpoint: string; params: Record<string, string>; headers: Record<string, string> };
};

/** Data of "pusher:subscription_error". The status is missing when nobody has answered in time. */
export type JoiningError = { status?: number };

export interface RealtimeChannel {
  bind<Data>(event: string, listener: (data: Data) => void): void;
  unbind<Data>(event: string, listener: (data: Data) => void): void;
  /** Returns whether it was sent: only a joined channel over a standing connection carries anything. */
  trigger(event: string, data: unknown): boolean;
  /**
   * Asks once more to be let into the channel, unless it is joined or such a request is under way. A client that has given
   * up connects at once.
   */
  rejoin(): void;
  /** Leaves it for good, with all listeners. */
  leave(): void;
}

/** It connects by itself, and again after every break. */
export interface RealtimeClient {
  subscribe(channel: string): RealtimeChannel;
  /** Calls the listener when the client gives up: for now, or until `rejoin` is called. */
  onUnavailable(listener: (isForNow: boolean) => void): void;
  isUnavailable(): boolean;
  disconnect(): void;
}

export interface Realtime {
  connect(options: RealtimeOptions): RealtimeClient;
}
// index exports: realtime
