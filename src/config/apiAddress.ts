import { settings } from '@/platform/settings';

let address = settings.API_URL;

/** The address that requests go to: the build's own, until a developer switches it. */
export const getApiUrl = (): string | undefined => address;

export const setApiUrl = (next: string): void => {
  address = next;
};
