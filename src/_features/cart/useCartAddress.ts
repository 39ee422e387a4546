import { useEffect, useRef, useState } from 'react';
import type { Cart, DeliveryAddress, Id } from '@/records';
import { isRefused } from '@/services/http/client';
import { Requests } from '@/services/requests';
import { useAppDispatch, useAppSelector } from '@/store';
import { showGeneralErrorModal, tellFailure } from '@/store/actions/noticeActions';

/** `failed`: the server has not said whether the place delivers there. */
type Answer = 'confirmed' | 'refused' | 'failed';

type Check = {
  cartId: Id;
  addressId: Id;
  addresses: DeliveryAddress[];
  /** Missing while it is to be asked for again. */
  answer?: Answer;
};

async function askFor(cartId: Id, address: DeliveryAddress | undefined): Promise<Answer> {
  if (!address?._id) return 'refused';
  try {
    const reply = (await Requests.putCarrinho({ cartId, addressId: address._id })) as { r?: boolean } | undefined;
    return reply?.r === false ? 'refused' : 'confirmed';
  } catch (failure) {
    return isRefused(failure) ? 'refused' : 'failed';
  }
}

/**
 * Where the cart is delivered: to the address chosen for it, else to the person's current one. Each time that the
 * server has sent the cart anew, it is told the address and has to agree. Until it answers, the address counts with the
 * fee that the cart lists.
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
  const isLast = last?.cartId === cartId && last?.addressId === addressId && last?.addresses === addresses;
  const answer = isLast ? last?.answer : undefined;
  const isDone = answer !== undefined;
  const address = addresses?.find(({ _id, isDisponivel }) => _id === addressId && isDisponivel !== false);

  useEffect(() => {
    if (!cartId || !addressId || !addresses || isDone || !isSettled) return;
    let isWanted = true;
    const updateSelectedAddress = async () => {
      if (!isWanted) return;
      const told = await askFor(cartId, address);
      if (!isWanted) return;
      setLast({ cartId, addressId, addresses, answer: told });
      if (told === 'refused') dispatch(showGeneralErrorModal('Não é possível entregar nesse endereço'));
      if (told === 'failed') dispatch(tellFailure());
    };
    queue.current = queue.current.then(updateSelectedAddress);
    return () => {
      isWanted = false;
    };
  }, [cartId, addressId, addresses, address, isDone, isSettled, dispatch]);

  return {
    address: answer === 'refused' ? undefined : address,
    isConfirmed: answer === 'confirmed',
    isChecking: isDue && !isDone,
    /** The server has not confirmed this address for any state of this cart. */
    isNew: isDue && last?.addressId !== addressId,
    checkAgain: () => setLast((check) => check && { ...check, answer: undefined }),
  };
}
