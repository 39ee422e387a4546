export type NetworkState = {
  /** "wifi", "cellular", "none", "unknown"... in the monitor's own case. */
  type: string;
  isConnected: boolean | null;
};

export interface NetworkMonitor {
  fetch(): Promise<NetworkState>;
  /** Returns the function that ends the subscription. */
  addEventListener(listener: (state: NetworkState) => void): () => void;
}
// index exports: network. Browser: window.phone.network.set("none" | "wifi" | ...)
