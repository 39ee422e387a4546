export type Platform = 'android' | 'ios';

/** One method that the app may call on a native module. */
export type NativeMethod = {
  /** What the phone would find wrong with a call. */
  faultOf?: (args: unknown[]) => string | undefined;
  /** The emptiest reply that the method may give. */
  reply?: () => unknown;
};

export type NativeModule = Record<string, NativeMethod>;

/** What the app finds on an Expo module, or on an object of one of its classes. */
export type ExpoMembers = {
  /** By name, whether they answer with a promise. */
  functions: Record<string, boolean>;
  values: string[];
};

export type ExpoModule = ExpoMembers & { classes: Record<string, ExpoMembers>; hasViews: boolean };
