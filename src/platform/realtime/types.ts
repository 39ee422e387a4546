export type RealtimeOptions = {
  /** The application, as the service knows it. */
  key: string;
  cluster: string;
  /** Address of a server that speaks for the service; missing: the cluster's own. */
  host?: string;
  /** The server that lets people into private channels. */
  authorization: { endpoint: string; params: Record<string, string>; headers: Record<string, string> };
};

export interface RealtimeChannel {
  bind<Data>(event: string, listener: (data: Data) => void): void;
  unbind<Data>(event: string, listener: (data: Data) => void): void;
  /** Returns whether it was sent: only a joined channel over a standing connection carries anything. */
  trigger(event: string, data: unknown): boolean;
  /** Asks once more to be let into the channel, where that was refused. */
  rejoin(): void;
  /** Leaves it for good, with all listeners. */
  leave(): void;
}

/** It connects by itself, and again after every break. */
export interface RealtimeClient {
  subscribe(channel: string): RealtimeChannel;
  /** Told when it gives up for now, or for good. */
  onUnavailable(listener: () => void): void;
  disconnect(): void;
}

export interface Realtime {
  connect(options: RealtimeOptions): RealtimeClient;
}
// index exports: realtime
