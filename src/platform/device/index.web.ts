/*
 * Describes the browser in the shape of a phone's device. Name and version come from the user
 * agent, and the id is made once and kept in storage.
 */
import { storage } from '@/platform/storage';
import { version } from '../../../package.json';
import type { Device } from './types';

const userAgent = globalThis.navigator?.userAgent ?? '';
/**
 * The first element, the whole match, is skipped. Without a match the empty array lets both
 * defaults apply.
 */
const [, browserName = 'browser', browserVersion = '0'] = /(Edg|Firefox|Chrome|Safari)\/([\d.]+)/.exec(userAgent) ?? [];

const UNIQUE_ID_KEY = 'TD_BROWSER_ID';
/**
 * Holds the promise and not the text, so that calls made during the first read share it. Otherwise
 * two early callers could each make an id, and one would be overwritten.
 */
let uniqueId: Promise<string> | undefined;

/** Cards are confirmed per device, so a browser keeps the id that it was given first. */
async function readUniqueId(): Promise<string> {
  const kept = await storage.getItem(UNIQUE_ID_KEY);
  if (kept) return kept;
  // Sixteen random hexadecimal digits.
  const made = Array.from({ length: 16 }, () => Math.floor(Math.random() * 16).toString(16)).join('');
  await storage.setItem(UNIQUE_ID_KEY, made);
  return made;
}

/**
 * The time of loading the page takes the place of an update time.
 */
const loadedAt = Date.now();

export const device: Device = {
  os: 'web',
  manufacturer: browserName,
  brand: browserName,
  model: browserName,
  modelCode: browserName,
  deviceName: browserName,
  systemName: 'web',
  systemVersion: browserVersion,
  bundleId: 'browser',
  buildNumber: '1',
  version,
  isTablet: false,
  apiLevel: 0,
  serialNumber: 'unknown',
  isEmulator: async () => false,
  getUniqueId() {
    uniqueId ??= readUniqueId();
    return uniqueId;
  },
  getUserAgent: async () => userAgent,
  getLastUpdateTime: async () => loadedAt,
};
