import type { ComponentProps } from 'react';
import type { RefreshControl } from 'react-native';

export type RefreshControlProps = ComponentProps<typeof RefreshControl>;
