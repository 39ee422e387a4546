import * as Location from 'expo-location';

let answer: Promise<Location.LocationPermissionResponse> | undefined;

/** An iPhone answers only the last of several questions, so calls that come while one is open share its answer. */
export function askForLocation(): Promise<Location.LocationPermissionResponse> {
  answer ??= Location.requestForegroundPermissionsAsync().finally(() => {
    answer = undefined;
  });
  return answer;
}
