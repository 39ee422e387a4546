import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';

export const ConnectionIcon = ({ name }: { name: IconName }) => (
  <View style={styles.disc}>
    <Icon name={name} size={70} color={colors.brand20} />
  </View>
);

const SIZE = normalizeWidPx(132);

const styles = StyleSheet.create({
  disc: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: colors.white,
  },
});
