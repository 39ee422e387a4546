import { Platform } from 'react-native';

export const IS_ANDROID = Platform.OS === 'android';
/** Android's API level, the major version of iOS. */
const API_LEVEL = Number.parseInt(String(Platform.Version), 10);
const IS_IOS_API_LEVEL_AT_LEAST_14 = Platform.OS === 'ios' && API_LEVEL >= 14;

/** The calendar that stands in the page, where the platform has one. */
export const DATE_TIME_PICKER_DISPLAY = IS_IOS_API_LEVEL_AT_LEAST_14 || Platform.OS === 'web' ? 'inline' : 'spinner';
