import { send } from './network.ts';
import type { Phone } from './phone.ts';

type Listener = (...args: unknown[]) => void;

/** What every Expo module is, and every object that one hands out. */
export class ExpoObject {
  private readonly listeners = new Map<string, Set<Listener>>();

  addListener(event: string, listener: Listener) {
    const listeners = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, listeners.add(listener));
    return { remove: () => void listeners.delete(listener) };
  }
  removeListener(event: string, listener: Listener) {
    this.listeners.get(event)?.delete(listener);
  }
  removeAllListeners(event: string) {
    this.listeners.delete(event);
  }
  listenerCount(event: string) {
    return this.listeners.get(event)?.size ?? 0;
  }
  emit(event: string, ...args: unknown[]) {
    for (const listener of this.listeners.get(event) ?? []) listener(...args);
  }
  release() {}
}

/** The two objects behind `fetch`. */
export function fetchClasses(phone: Phone) {
  class NativeResponse extends ExpoObject {
    received?: Awaited<ReturnType<typeof send>>;

    get status() {
      return this.received?.response.status ?? -1;
    }
    get statusText() {
      return this.received?.response.statusText ?? '';
    }
    get url() {
      return this.received?.response.url ?? '';
    }
    get redirected() {
      return false;
    }
    get bodyUsed() {
      return false;
    }
    get _rawHeaders() {
      return [...(this.received?.response.headers ?? [])];
    }
    async text() {
      return this.received?.content.toString();
    }
    async arrayBuffer() {
      return Uint8Array.from(this.received?.content ?? []).buffer;
    }
  }

  class NativeRequest extends ExpoObject {
    readonly response: NativeResponse;

    constructor(response: NativeResponse) {
      super();
      this.response = response;
    }
    async start(url: string, options: { method: string; headers: [string, string][] }, body: Uint8Array | null) {
      this.response.received = await send(phone, url, { ...options, body });
    }
    async cancel() {}
  }

  return { NativeResponse, NativeRequest };
}
