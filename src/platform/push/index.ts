import {
  type NotificationClickEvent,
  type NotificationWillDisplayEvent,
  OneSignal,
  type OSNotification,
} from 'react-native-onesignal';
import type { Push, PushNotificationPayload } from './types';

export type * from './types';

const payloadOf = ({ launchURL, additionalData }: OSNotification): PushNotificationPayload => ({
  launchURL,
  additionalData: additionalData as PushNotificationPayload['additionalData'],
});

let onReceived: ((event: NotificationWillDisplayEvent) => void) | undefined;
let onOpened: ((event: NotificationClickEvent) => void) | undefined;

function removeReceivedHandler() {
  if (onReceived) OneSignal.Notifications.removeEventListener('foregroundWillDisplay', onReceived);
}

function removeOpenedHandler() {
  if (onOpened) OneSignal.Notifications.removeEventListener('click', onOpened);
}

export const push: Push = {
  setAppId: (appId) => OneSignal.initialize(appId),
  promptLocation: () => OneSignal.Location.requestPermission(),
  promptForPushNotifications: () => OneSignal.Notifications.requestPermission(false),
  setNotificationReceivedHandler(handler) {
    removeReceivedHandler();
    onReceived = (event) => handler(payloadOf(event.getNotification()));
    OneSignal.Notifications.addEventListener('foregroundWillDisplay', onReceived);
  },
  setNotificationOpenedHandler(handler) {
    removeOpenedHandler();
    onOpened = ({ notification }) => handler(payloadOf(notification));
    OneSignal.Notifications.addEventListener('click', onOpened);
  },
  clearHandlers() {
    removeReceivedHandler();
    removeOpenedHandler();
  },
  sendTags: (tags) => OneSignal.User.addTags(tags),
  setExternalUserId: (id) => OneSignal.login(id),
  async disablePush(disabled) {
    const { pushSubscription } = OneSignal.User;
    if (disabled) pushSubscription.optOut();
    // Only with the permission: otherwise the service would offer the phone's settings, at every start, to people who
    // refused.
    else if (await OneSignal.Notifications.getPermissionAsync()) pushSubscription.optIn();
  },
  async getDeviceState() {
    const { pushSubscription } = OneSignal.User;
    const [userId, pushToken, isSubscribed, hasNotificationPermission] = await Promise.all([
      pushSubscription.getIdAsync(),
      pushSubscription.getTokenAsync(),
      pushSubscription.getOptedInAsync(),
      OneSignal.Notifications.getPermissionAsync(),
    ]);
    return {
      userId: userId ?? undefined,
      pushToken: pushToken ?? undefined,
      isSubscribed,
      hasNotificationPermission,
    };
  },
};
