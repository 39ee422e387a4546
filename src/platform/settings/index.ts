import Constants from 'expo-constants';
import type { BuildSettings } from './types';

export const settings: BuildSettings = Constants.expoConfig?.extra?.settings ?? {};
