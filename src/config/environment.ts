import { settings } from '@/platform/settings';
import { appVersion } from './appVersion';

/** The address that this build was made for; the developer switch leaves it alone (see `apiAddress`). */
export const getApiUrl = (): string | undefined => settings.API_URL;

export const APP_VERSION = appVersion;

export const CLOUDINARY_CLOUD_NAME = settings.CLOUDINARY_CLOUD_NAME ?? '';
