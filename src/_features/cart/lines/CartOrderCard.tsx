import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { OrderProduct } from '@/catalogue/orderProducts/OrderProduct';
import { colors, normalizeWidPx } from '@/config/theme';
import type { CartProduct } from '@/records';

type CartOrderCardProps = {
  products?: CartProduct[];
  handleCartProductPress: (line: CartProduct) => void;
  /** The person has taken it out; the server has still to hear of it. */
  isLeaving: (line: CartProduct) => boolean;
};

const MOST_LINES = 10;

/** The lines of a cart; a long one is folded. */
export function CartOrderCard({ products = [], handleCartProductPress, isLeaving }: CartOrderCardProps) {
  const count = products.length;
  const [status, setStatus] = useState<AccordionButtonStatus>(count > MOST_LINES ? 'showMore' : 'hidden');
  // A cart that grows under the person's eyes is not folded before them.
  if (count <= MOST_LINES && status !== 'hidden') setStatus('hidden');
  if (count === 0) return null;
  return (
    <View>
      <View style={styles.header}>
        <Text look="title" size="sizeTitle01" color="brand20">
          pedido
        </Text>
        <Text look="small">
          ({count} {count === 1 ? 'item' : 'itens'} no seu carrinho)
        </Text>
      </View>
      {products.slice(0, status === 'showMore' ? MOST_LINES : undefined).map((line) => (
        <OrderProduct
          key={line._id}
          product={line}
          onPress={handleCartProductPress}
          style={isLeaving(line) && styles.leaving}
        />
      ))}
      <AccordionButton
        accordionButtonStatus={status}
        handleAccordionButtonPress={() => setStatus(status === 'showMore' ? 'showLess' : 'showMore')}
      />
    </View>
  );
}

type AccordionButtonStatus = 'showMore' | 'showLess' | 'hidden';

type AccordionButtonProps = {
  accordionButtonStatus: AccordionButtonStatus;
  handleAccordionButtonPress: () => void;
};

export function AccordionButton({ accordionButtonStatus, handleAccordionButtonPress }: AccordionButtonProps) {
  if (accordionButtonStatus === 'hidden') return null;
  const isFolded = accordionButtonStatus === 'showMore';
  return (
    <Touchable aria-expanded={!isFolded} onPress={handleAccordionButtonPress} style={styles.toggle}>
      <Text look="label">{isFolded ? 'Ver mais' : 'Ver menos'}</Text>
      <Icon name={isFolded ? 'expand-more' : 'expand-less'} size={normalizeWidPx(20)} color={colors.defaultGray20} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingBottom: normalizeWidPx(12),
  },
  leaving: { opacity: 0.4 },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(4),
    minHeight: 44,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.defaultGray90,
  },
});
