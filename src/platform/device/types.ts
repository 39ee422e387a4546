export interface Device {
  readonly os: 'ios' | 'android' | 'web';
  readonly manufacturer: string;
  readonly brand: string;
  readonly model: string;
  /** The maker's name for the hardware, such as "iPhone14,5". */
  readonly modelCode: string;
  readonly deviceName: string;
  readonly systemName: string;
  readonly systemVersion: string;
  readonly bundleId: string;
  readonly buildNumber: string;
  /** The version as installed. */
  readonly version: string;
  readonly isTablet: boolean;
  /** Android API level; 0 elsewhere. */
  readonly apiLevel: number;
  readonly serialNumber: string;
  isEmulator(): Promise<boolean>;
  getUniqueId(): Promise<string>;
  getUserAgent(): Promise<string>;
  /** Milliseconds since 1970. */
  getLastUpdateTime(): Promise<number>;
}
// index exports: device
