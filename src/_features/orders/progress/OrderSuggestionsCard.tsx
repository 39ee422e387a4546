import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { OrderNeedsChangesSVG } from '@/_components/svg';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import type { Pedido } from '@/records';
import { openOrderSuggestions } from '@/services/navigation';
import { OrderCardCta } from '../card/OrderCardCta';

/** The place proposes other products for those that it lacks, and waits for an answer. */
export function OrderSuggestionsCard({ order }: { order: Pedido }) {
  if (!order.isSuggestionAvailableToUser) return null;
  return (
    <View style={styles.card}>
      <View style={styles.content}>
        <OrderNeedsChangesSVG width={PICTURE} height={PICTURE} />
        <View style={styles.texts}>
          <Text look="small" size="sizeBody" face="montserratSemiBold" color="newBrandRed">
            Oi, você tem algumas sugestões pendentes a fazer no pedido
          </Text>
          <Text look="small">Caso não escolha, o item será cancelado e você receberá o estorno de seu valor.</Text>
        </View>
      </View>
      <OrderCardCta separator style={styles.action} onPress={() => openOrderSuggestions({ order })}>
        ir para sugestões
      </OrderCardCta>
    </View>
  );
}

const PICTURE = normalizeWidPx(80);

const styles = StyleSheet.create({
  card: {
    marginTop: normalizeWidPx(8),
    marginHorizontal: PAGE_EDGE,
    paddingHorizontal: normalizeWidPx(12),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.defaultGray90,
    borderRadius: normalizeWidPx(8),
  },
  content: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(10), paddingVertical: normalizeWidPx(12) },
  texts: { flex: 1, gap: normalizeWidPx(4) },
  action: { color: colors.brand20 },
});
