import { Alert, Platform, ToastAndroid } from 'react-native';
import type { Alerts } from './types';

export type * from './types';

export const alerts: Alerts = {
  alert: (title, message, buttons, options) => Alert.alert(title, message, buttons, options),
  tell: (text) => (Platform.OS === 'android' ? ToastAndroid.show(text, ToastAndroid.SHORT) : Alert.alert(text)),
};
