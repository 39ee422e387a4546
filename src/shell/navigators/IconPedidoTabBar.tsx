import { StyleSheet, View } from 'react-native';
import { Icon, Text } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { useAppSelector } from '@/store';

const MOST_SHOWN = 10;

/** The orders tab's icon with the number of orders under way. */
export function IconPedidoTabBar({ color }: { color: string }) {
  const count = useAppSelector(({ system }) => system.usuarioPedidosCorrentesCount) ?? 0;
  return (
    <View>
      <Icon name="receipt" size={normalizeWidPx(24)} color={color} />
      {count > 0 && (
        <View style={styles.badge}>
          <Text look="small" face="montserratBold" size="sizeMini" color="white" style={styles.count}>
            {count > MOST_SHOWN ? '+9' : count}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    right: normalizeWidPx(-4),
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    width: normalizeWidPx(17),
    height: normalizeWidPx(17),
    borderRadius: normalizeWidPx(34),
    backgroundColor: colors.newBrand,
  },
  count: { fontWeight: tipografy.weightSemibd },
});
