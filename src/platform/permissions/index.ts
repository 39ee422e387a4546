import * as Location from 'expo-location';
import { Alert, PermissionsAndroid, Platform } from 'react-native';
import { askForLocation } from './askForLocation';
import type { PermissionResult, Permissions } from './types';

export type * from './types';

const { POST_NOTIFICATIONS } = PermissionsAndroid.PERMISSIONS;

type Rationale = Parameters<Permissions['request']>[1];

/** An approximate position, which Android offers beside the exact one, counts as granted. */
const ofLocation = ({ granted, canAskAgain }: Location.LocationPermissionResponse): PermissionResult => {
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
};

async function requestLocation(rationale: Rationale): Promise<PermissionResult> {
  const { granted, status, canAskAgain } = await Location.getForegroundPermissionsAsync();
  if (granted) return 'granted';
  // Android alone lets an app ask again after a refusal, and expects it to say first what for.
  if (rationale && canAskAgain && status === Location.PermissionStatus.DENIED) await explain(rationale);
  return ofLocation(await askForLocation());
}

const explain = ({ title, message }: NonNullable<Rationale>) =>
  new Promise<void>((resolve) => {
    Alert.alert(title, message, [{ text: 'Continuar', onPress: () => resolve() }]);
  });

export const permissions: Permissions = {
  async check(name) {
    if (name === 'location') return ofLocation(await Location.getForegroundPermissionsAsync());
    if (Platform.OS !== 'android') return 'unavailable';
    return (await PermissionsAndroid.check(POST_NOTIFICATIONS)) ? 'granted' : 'denied';
  },
  async request(name, rationale) {
    if (name === 'location') return requestLocation(rationale);
    if (Platform.OS !== 'android') return 'unavailable';
    const answer = await PermissionsAndroid.request(POST_NOTIFICATIONS);
    return answer === 'never_ask_again' ? 'blocked' : answer;
  },
};
