/** Named values chosen per build flavour; a flavour may leave any of them out. */
export type BuildSettings = {
  API_URL?: string;
  /** "DEV" waits at its start for a developer address. */
  ENV?: 'DEV' | 'STAGE' | 'PROD';
  STAGING_API_URL?: string;
  /** Server of the chats' histories, which also lets people into their channels. */
  CHAT_API_URL?: string;
  /** Application key of the real-time service that carries the chats. */
  CHAT_KEY?: string;
  /** A server that speaks for that service; missing means the service's own. */
  CHAT_HOST?: string;
  CLOUDINARY_CLOUD_NAME?: string;
  /** Base of the image CDN; missing means the CDN's own public host. */
  CLOUDINARY_URL?: string;
  SEGMENT_KEY?: string;
  CLEAR_SALE_APP_KEY?: string;
  ONE_SIGNAL_DEVSTAGEPROD_APP_ID?: string;
  SENTRY_DSN?: string;
  FIREBASE_CONFIG?: Record<string, string>;
  /** Folder of the public switch files. */
  SWITCH_BUCKET_URL?: string;
  AVATAR_ICON_GENERATOR_URL?: string;
  STORE_LOOKUP_URL?: string;
  /** The town that the browser's map draws, in GeoJSON. */
  MAP_URL?: string;
  /** The app's own page in each store, and the stores' main pages. */
  GOOGLE_PLAY_APP_URL?: string;
  GOOGLE_PLAY_URL?: string;
  APP_STORE_APP_URL?: string;
  APP_STORE_URL?: string;
  /** The page of the Ame Digital wallet in each store. */
  AME_GOOGLE_PLAY_URL?: string;
  AME_APP_STORE_URL?: string;
  PRIVACY_POLICY_URL?: string;
  TERMS_OF_USE_URL?: string;
  BE_A_PARTNER_URL?: string;
  /** Where couriers sign up, and where the company's jobs are offered. */
  BE_A_COURIER_URL?: string;
  JOB_OPENINGS_URL?: string;
  /** Domain of the deep-link service's links. */
  LINK_DOMAIN?: string;
  SUPPORT_WHATSAPP_NUMBER?: string;
};
