import { useEffect, useRef, useState } from 'react';
import type { Cart, DeliveryAddress, Id } from '@/records';
import { isRefused } from '@/services/http/lostReply';
import { Requests } from '@/services/requests';
import { useAppDispatch, useAppSelector } from '@/store';
import { showGeneralErrorModal, tellFailure } from '@/store/actions/noticeActions';

/** `failed`: the server has not said whether the place delivers there. */
type Answer = 'confirmed' | 'refused' | 'failed';

type Check = { cartId: Id; addressId: Id; addresses: DeliveryAddress[]; answer: Answer };

async function askFor(cartId: Id, address: DeliveryAddress | undefined): Promise<Answer> {
  if (!address?._id || address.isDisponivel === false) return 'refused';
  try {
    const reply = (await Requests.putCarrinho({ cartId, addressId: address._id })) as { r?: boolean } | undefined;
    return reply?.r === false ? 'refused' : 'confirmed';
  } catch (failure) {
    return isRefused(failure) ? 'refused' : 'failed';
  }
}

/**
 * Where the cart is delivered: to the address chosen for it, else to the person's current one. The server is told, and has
 * to agree, each time that it has sent the cart anew; the answer changes nothing of the cart itself.
 */
export function useCartAddress({ _id: cartId, addresses }: Partial<Cart>, isSettled: boolean) {
  const dispatch = useAppDispatch();
  const addressId = useAppSelector(
    ({ places, location }) => places.addressesAssociatedWithCart[cartId ?? ''] ?? location.destinoEntrega?._id,
  );
  const [last, setLast] = useState<Check>();
  // Sends one address after the other, so that the latest also arrives last.
  const queue = useRef<Promise<unknown>>(Promise.resolve());
  const isDue = Boolean(cartId && addressId && addresses);
  const isDone = last?.cartId === cartId && last?.addressId === addressId && last?.addresses === addresses;
  const address = addresses?.find(({ _id }) => _id === addressId);

  useEffect(() => {
    if (!cartId || !addressId || !addresses || isDone || !isSettled) return;
    let isWanted = true;
    const updateSelectedAddress = async () => {
      if (!isWanted) return;
      const answer = await askFor(
        cartId,
        addresses.find(({ _id }) => _id === addressId),
      );
      if (!isWanted) return;
      setLast({ cartId, addressId, addresses, answer });
      if (answer === 'refused') dispatch(showGeneralErrorModal('Não é possível entregar nesse endereço'));
      if (answer === 'failed') dispatch(tellFailure());
    };
    queue.current = queue.current.then(updateSelectedAddress);
    return () => {
      isWanted = false;
    };
  }, [cartId, addressId, addresses, isDone, isSettled, dispatch]);

  const isConfirmed = isDone && last?.answer === 'confirmed';
  return {
    address: isConfirmed || !isDone ? address : undefined,
    isConfirmed,
    isChecking: isDue && !isDone,
    /** The server has not confirmed this address for any state of this cart. */
    isNew: isDue && last?.addressId !== addressId,
  };
}
