import { RefreshControl as PhoneRefreshControl } from 'react-native';
import { colors } from '@/config/theme';
import type { RefreshControlProps } from './types';

/** Pull to refresh, handed to a list as its `refreshControl`. */
export function RefreshControl(props: RefreshControlProps) {
  return <PhoneRefreshControl tintColor={colors.brand20} colors={[colors.brand20]} {...props} />;
}
