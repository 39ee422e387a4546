import { device } from '@/platform/device';

/** "iPhone X", "iPhone 11 Pro": models with a strip of the screen below their lower safe edge. */
export const isIphoneXOrGreater = (model: string): boolean => /iphone\s(x|[1-9]\d)/i.test(model);

export const checkIfIphoneModelIsIphoneXOrGreater = (): boolean => isIphoneXOrGreater(device.model);
