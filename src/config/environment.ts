import { settings } from '@/platform/settings';
import { appVersion } from './appVersion';

export const APP_VERSION = appVersion;

export const CLOUDINARY_CLOUD_NAME = settings.CLOUDINARY_CLOUD_NAME ?? '';
