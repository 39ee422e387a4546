import { Text } from '@/_components';
import { feeText } from '@/catalogue/feeText';
import { moneyLabel } from '@/helpers';
import type { DeliveryAddress } from '@/records';

type DeliveryFeeProps = {
  isDelivery: boolean;
  /** Without an address the fee is not known. */
  address?: Pick<DeliveryAddress, 'precoEntrega' | 'precoAntigo'>;
};

/** What the delivery costs, beside what it would have cost. */
export function DeliveryFee({ isDelivery, address }: DeliveryFeeProps) {
  if (!isDelivery || !address) return <Text>-</Text>;
  const { precoEntrega = 0, precoAntigo = 0 } = address;
  const isReduced = precoAntigo > precoEntrega;
  return (
    <Text color={isReduced || precoEntrega === 0 ? 'newBrandGreen10' : undefined}>
      {isReduced && (
        <Text color="defaultGray70" style={{ textDecorationLine: 'line-through' }}>
          {moneyLabel(precoAntigo)}
        </Text>
      )}
      {isReduced && ' '}
      {feeText(precoEntrega)}
    </Text>
  );
}
