import { Platform } from 'react-native';
import { raiseInitials } from '@/helpers';

const isIphone = Platform.OS === 'ios';

/**
 * For texts in which every word begins with a capital. Left to the style, an iPhone makes all other letters small:
 * "BBQ House" would read "Bbq House".
 */
export const capitals = {
  style: isIphone ? undefined : ({ textTransform: 'capitalize' } as const),
  of: (text?: string) => (isIphone ? raiseInitials(text) : text),
};
