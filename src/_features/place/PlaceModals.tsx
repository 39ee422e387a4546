import { useState } from 'react';
import { DialogWarning, Text } from '@/_components';
import { PlaceDeliveryNotAllowedSVG, WarningSVG } from '@/_components/svg';
import type { PlaceRecord } from '@/records';
import { placeClosedButAcceptsOrderMessage } from './placeClosedButAcceptsOrderMessage';

type PlaceModalsProps = { place: PlaceRecord };

/** What a person has to know about a place before filling a cart. Each time that the place is loaded it opens again. */
export function PlaceModals({ place }: PlaceModalsProps) {
  const [readOf, setReadOf] = useState<PlaceRecord>();
  const close = () => setReadOf(place);
  const isUnread = readOf !== place;
  const isOutOfReach = place.hasDeliveryAllowed === false;
  const isClosed = place.aceitaPedidosFechado && !place.isAberto;
  return (
    <>
      <DialogWarning
        visible={isUnread && isOutOfReach}
        handleClose={close}
        position="center"
        svg={<PlaceDeliveryNotAllowedSVG />}
        title="Fora da área de cobertura"
        description="Este estabelecimento não entrega no seu endereço."
        primaryButton={{ textOne: 'entendi', onPress: close }}
      />
      <DialogWarning
        visible={isUnread && !isOutOfReach && isClosed}
        handleClose={close}
        position="center"
        svg={<WarningSVG />}
        title="Estabelecimento fechado"
        description={
          <Text>
            Estamos fechados no momento, mas você pode realizar seu pedido, as entregas serão realizadas{' '}
            <Text face="montserratSemiBold" color="newBrandRed">
              {placeClosedButAcceptsOrderMessage(place)}.
            </Text>
          </Text>
        }
        primaryButton={{ textOne: 'fechar', onPress: close }}
      />
    </>
  );
}
