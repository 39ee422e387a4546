import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import type { KeyValueStore } from './types';

export const storage: KeyValueStore = AsyncStorage;

// A push can start the app while the phone lies locked: the tokens must be readable then too.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

export const protectedStorage: KeyValueStore = {
  getItem: (key) => SecureStore.getItemAsync(key),
  setItem: (key, value) => SecureStore.setItemAsync(key, value, options),
  removeItem: (key) => SecureStore.deleteItemAsync(key),
};

export const protectedStorageIsSeparate = true;
