export type NetworkState = {
  /** "wifi", "cellular", "none", "unknown"... as the monitor writes them. */
  type: string;
  isConnected: boolean | null;
};

export interface NetworkMonitor {
  fetch(): Promise<NetworkState>;
  /** Returns the function that ends the subscription. */
  addEventListener(listener: (state: NetworkState) => void): () => void;
}
// index exports: network. Browser: window.phone.network.set("none" | "wifi" | ...)
