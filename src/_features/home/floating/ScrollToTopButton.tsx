import { StyleSheet } from 'react-native';
import { Icon, Touchable } from '@/_components';
import { colors } from '@/config/theme';

export const ScrollToTopButton = ({ onPress }: { onPress: () => void }) => (
  <Touchable aria-label="Voltar ao início" hitSlop={4} onPress={onPress} style={styles.button}>
    <Icon name="keyboard-arrow-up" size={28} color={colors.brand20} />
  </Touchable>
);

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 20,
    bottom: 10,
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: colors.white,
    boxShadow: '0px 2px 6px rgba(0, 0, 0, 0.3)',
  },
});
