import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/config/theme';

type LoaderProps = {
  color?: string;
  size?: 'small' | 'large';
  /** Takes the place of the default, which fills the free space and centres the spinner. */
  style?: StyleProp<ViewStyle>;
};

export function Loader({ color = colors.brand20, size = 'small', style = styles.fill }: LoaderProps) {
  return (
    <View style={style}>
      <ActivityIndicator accessibilityLabel="Carregando" color={color} size={size} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
