import * as Location from 'expo-location';

let answer: Promise<Location.LocationPermissionResponse> | undefined;

/** An iPhone answers only the last of several questions: who asks while one is open waits for that one's answer. */
export function askForLocation(): Promise<Location.LocationPermissionResponse> {
  answer ??= Location.requestForegroundPermissionsAsync().finally(() => {
    answer = undefined;
  });
  return answer;
}
