import type { ComponentProps, ReactNode } from 'react';
import type { Pressable, StyleProp, ViewStyle } from 'react-native';

/** A phone and a browser press it with components of their own: it takes what both know. */
export type TouchableProps = Omit<ComponentProps<typeof Pressable>, 'style' | 'children'> & {
  style?: StyleProp<ViewStyle>;
  /** How dim it gets while it is pressed. */
  activeOpacity?: number;
  children?: ReactNode;
};
