import { RefreshControl as PhoneRefreshControl } from 'react-native';
import { theme } from '@/config/theme';
import type { RefreshControlProps } from './types';

/** Pull to refresh, handed to a list as its `refreshControl`. */
export function RefreshControl(props: RefreshControlProps) {
  return <PhoneRefreshControl tintColor={theme.colors.brand20} colors={[theme.colors.brand20]} {...props} />;
}
