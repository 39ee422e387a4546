import * as Location from 'expo-location';
import { PermissionsAndroid, Platform } from 'react-native';
import type { PermissionResult, Permissions } from './types';

export type * from './types';

const { ACCESS_FINE_LOCATION, POST_NOTIFICATIONS } = PermissionsAndroid.PERMISSIONS;
const ANDROID = { location: ACCESS_FINE_LOCATION, notifications: POST_NOTIFICATIONS };

const ofLocation = ({ granted, canAskAgain }: Location.LocationPermissionResponse): PermissionResult => {
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
};

export const permissions: Permissions = {
  async check(name) {
    if (Platform.OS !== 'android') {
      return name === 'location' ? ofLocation(await Location.getForegroundPermissionsAsync()) : 'unavailable';
    }
    return (await PermissionsAndroid.check(ANDROID[name])) ? 'granted' : 'denied';
  },
  async request(name, rationale) {
    if (Platform.OS !== 'android') {
      return name === 'location' ? ofLocation(await Location.requestForegroundPermissionsAsync()) : 'unavailable';
    }
    const answer = await PermissionsAndroid.request(
      ANDROID[name],
      rationale && { ...rationale, buttonPositive: 'Permitir', buttonNegative: 'Agora não' },
    );
    return answer === 'never_ask_again' ? 'blocked' : answer;
  },
};
