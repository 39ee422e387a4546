import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ComponentProps } from 'react';
import { StyleSheet, TouchableHighlight } from 'react-native';
import { colors } from '@/config/theme';

type NavigationButtonProps = {
  name: ComponentProps<typeof MaterialIcons>['name'];
  'aria-label': string;
  onPress: () => void;
};

export const NavigationButton = ({ name, ...button }: NavigationButtonProps) => (
  <TouchableHighlight accessibilityRole="button" underlayColor={colors.brand20} style={styles.button} {...button}>
    <MaterialIcons name={name} size={24} color={colors.white} />
  </TouchableHighlight>
);

const styles = StyleSheet.create({
  button: { paddingLeft: 8, paddingRight: 4, paddingVertical: 10 },
});
