import type { ComponentProps, ReactNode } from 'react';
import type { Pressable, StyleProp, ViewStyle } from 'react-native';

/** Phones and browsers draw it with different components: these are the props that both know. */
export type TouchableProps = Omit<ComponentProps<typeof Pressable>, 'style' | 'children'> & {
  style?: StyleProp<ViewStyle>;
  /** How dim it gets while it is pressed. */
  activeOpacity?: number;
  children?: ReactNode;
};
