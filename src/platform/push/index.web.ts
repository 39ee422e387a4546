import { offer } from '../phone';
import type { Push, PushDeviceState, PushNotificationPayload } from './types';

export type * from './types';

type Handler = (push: PushNotificationPayload) => void;

let onReceived: Handler | undefined;
let onOpened: Handler | undefined;

/** Told once, to the first listener, like the push that starts a phone's app. */
let startPush = new URLSearchParams(globalThis.location?.search ?? '').get('push');

/** What a phone's push service would know of this device; a test may change it. */
const service = offer('push', {
  receive: (payload: PushNotificationPayload) => onReceived?.(payload),
  open: (payload: PushNotificationPayload) => onOpened?.(payload),
  state: {
    hasNotificationPermission: true,
    isSubscribed: true,
    userId: 'browser',
    pushToken: 'browser',
  } as PushDeviceState | null,
  appId: '',
  tags: {} as Record<string, string>,
  externalUserId: '',
  disabled: false,
});

export const push: Push = {
  setAppId(appId) {
    service.appId = appId;
  },
  promptLocation: () => undefined,
  promptForPushNotifications: async () => service.state?.hasNotificationPermission ?? false,
  setNotificationReceivedHandler(handler) {
    onReceived = handler;
  },
  setNotificationOpenedHandler(handler) {
    onOpened = handler;
    const payload = startPush;
    startPush = null;
    if (payload) queueMicrotask(() => handler(JSON.parse(payload)));
  },
  clearHandlers() {
    onReceived = undefined;
    onOpened = undefined;
  },
  sendTags(tags) {
    Object.assign(service.tags, tags);
  },
  setExternalUserId(id) {
    service.externalUserId = id;
  },
  async disablePush(disabled) {
    service.disabled = disabled;
  },
  getDeviceState: async () => service.state && { ...service.state, isSubscribed: !service.disabled },
};
