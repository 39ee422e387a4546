export type PushNotificationPayload = {
  launchURL?: string;
  additionalData?: {
    type?: string;
    newChatMessage?: unknown;
    couponFidelityCard?: Record<string, unknown>;
    /** The kind of a link that the push acts as, and what such a link carries. */
    deepLinkPath?: string;
    deepLinkData?: { placeId?: string; cupom_code?: string; bannerTitulo?: string; bannerSigla?: string };
  };
};

export type PushDeviceState = {
  emailSubscribed?: boolean;
  emailUserId?: string;
  /** Whether the system lets the app show notifications. */
  hasNotificationPermission: boolean;
  pushToken?: string;
  userId?: string;
  isSubscribed: boolean;
};

export interface Push {
  setAppId(appId: string): void;
  promptLocation(): void;
  promptForPushNotifications(): Promise<boolean>;
  /** A push that arrives while the app is in front. */
  setNotificationReceivedHandler(handler: (push: PushNotificationPayload) => void): void;
  /** A push that the person tapped, also the one that started the app. */
  setNotificationOpenedHandler(handler: (push: PushNotificationPayload) => void): void;
  clearHandlers(): void;
  sendTags(tags: Record<string, string>): void;
  setExternalUserId(id: string): void;
  /** true switches delivery off for this device. */
  disablePush(disabled: boolean): Promise<void>;
  getDeviceState(): Promise<PushDeviceState | null>;
}
// index exports: push. Browser: window.phone.push.receive(payload), .open(payload), .state, .tags, .externalUserId, .disabled
