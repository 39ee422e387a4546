import { ActivityIndicator, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/config/theme';

type LoaderProps = {
  size?: 'large' | 'small';
  color?: string;
  style?: StyleProp<ViewStyle>;
};

/** A spinner in the middle of all the space that it is given. */
export function Loader({ size = 'large', color = colors.brand20, style }: LoaderProps) {
  return (
    <View style={[styles.area, style]}>
      <ActivityIndicator
        size={size}
        color={color}
        accessibilityHint="Carregando"
        // A browser has no hints, and phones name the spinner by themselves.
        aria-label={Platform.OS === 'web' ? 'Carregando' : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
