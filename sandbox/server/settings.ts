import type { BuildSettings } from '../../src/platform/settings/types.ts';

/** The settings of the browser build: this server plays every outside service. */
export function settingsFor(origin: string): BuildSettings {
  return {
    API_URL: `${origin}/`,
    STAGING_API_URL: `${origin}/`,
    ENV: 'STAGE',
    CHAT_API_URL: origin,
    CHAT_KEY: 'local',
    CHAT_HOST: origin,
    CLOUDINARY_CLOUD_NAME: 'tarvo',
    CLOUDINARY_URL: `${origin}/_out/cdn`,
    SEGMENT_KEY: 'local',
    CLEAR_SALE_APP_KEY: 'local',
    ONE_SIGNAL_DEVSTAGEPROD_APP_ID: 'local',
    SWITCH_BUCKET_URL: `${origin}/_out/bucket`,
    AVATAR_ICON_GENERATOR_URL: `${origin}/_out/avatar`,
    STORE_LOOKUP_URL: `${origin}/_out/store`,
    MAP_URL: `${origin}/_out/map/town.json`,
    GOOGLE_PLAY_APP_URL: `${origin}/_out/pages/loja`,
    GOOGLE_PLAY_URL: `${origin}/_out/pages/loja`,
    APP_STORE_APP_URL: `${origin}/_out/pages/loja`,
    APP_STORE_URL: `${origin}/_out/pages/loja`,
    AME_GOOGLE_PLAY_URL: `${origin}/_out/pages/loja`,
    AME_APP_STORE_URL: `${origin}/_out/pages/loja`,
    PRIVACY_POLICY_URL: `${origin}/_out/pages/politica-de-privacidade`,
    TERMS_OF_USE_URL: `${origin}/_out/pages/termos-de-uso`,
    BE_A_PARTNER_URL: `${origin}/_out/pages/vender`,
    BE_A_COURIER_URL: `${origin}/_out/pages/entregador`,
    JOB_OPENINGS_URL: `${origin}/_out/pages/vagas`,
    LINK_DOMAIN: 'tarvodelivery.app.link',
    SUPPORT_WHATSAPP_NUMBER: '5571900000000',
  };
}
