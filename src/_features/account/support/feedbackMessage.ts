import { BASE_64_PREFIX } from '@/config/constants';
import { dayjs } from '@/config/dates';
import { APP_VERSION } from '@/config/environment';
import { device } from '@/platform/device';
import type { PickedImage } from '@/platform/imagePicker/types';
import type { Id, LatitudeLongitude, UserFeedbackMessage } from '@/records';
import type { FeedbackTopic } from '@/services/navigation/routeParams';
import { LocalStorageAdapter, localStorageItems } from '@/services/storage';
import { NO_LOCATION_KEY } from '@/store/actions/auth/checkIn';
import { getLocation } from '@/store/actions/location/position';
import { feedbackTypeOf } from './topics';

const NOWHERE: LatitudeLongitude = { latitude: 0, longitude: 0 };

/** Does not ask for the permission: a message without a position is as good. */
async function whereabouts(): Promise<LatitudeLongitude> {
  if (await new LocalStorageAdapter().getItem(NO_LOCATION_KEY)) return NOWHERE;
  const fix = await getLocation(false).catch(() => false as const);
  return fix ? { latitude: fix.coords.latitude, longitude: fix.coords.longitude } : NOWHERE;
}

export const dataAddress = ({ type = '', base64 }: PickedImage) =>
  `${BASE_64_PREFIX[type] ?? BASE_64_PREFIX['image/png']}${base64}`;

type Feedback = { message: string; topic: FeedbackTopic; images: PickedImage[]; usuarioId?: Id };

/** The text, with what the staff needs to know of the phone and the city that it comes from. */
export async function feedbackMessageOf({ message, topic, images, usuarioId }: Feedback): Promise<UserFeedbackMessage> {
  const about: Omit<UserFeedbackMessage, 'latitude' | 'longitude'> = {
    message,
    tipo: feedbackTypeOf(topic),
    uniqueId: device.modelCode,
    systemName: device.systemName,
    systemVersion: device.systemVersion,
    bundleId: device.bundleId,
    appVersion: device.version,
    appBundleVersion: APP_VERSION,
    timezone: dayjs().tz().format(),
    isEmulator: await device.isEmulator(),
    isTablet: device.isTablet,
  };
  if (images.length > 0) about.files = images.map(dataAddress);
  const feedback = { ...about, ...(await whereabouts()) };
  const municipio = (await localStorageItems.destinoEntrega.get(usuarioId))?.municipio;
  if (!municipio) return feedback;
  return { ...feedback, municipioId: municipio._id, municipioNome: municipio.nome, municipioUf: municipio.uf };
}
