import { useState } from 'react';
import { NoAddressSvg, UnservedCitySvg } from '@/_components/svg';
import { EmptyState } from '@/catalogue/EmptyState';
import { ButtonMain } from '@/legacy-components';
import { queryClient, useQuery } from '@/services/cache';
import { Requests } from '@/services/requests';
import { useAppDispatch, useAppSelector } from '@/store';
import { tellFailure } from '@/store/actions/noticeActions';

export const NoAddress = () => (
  <EmptyState
    drawing={<NoAddressSvg />}
    title="Ei, cadê você?"
    text="Informe acima onde o pedido deve ser entregue, iremos te mostrar as melhores opções."
  />
);

type NoPlacesProps = { onSuggestPress: () => void };

export const NoPlaces = ({ onSuggestPress }: NoPlacesProps) => (
  <EmptyState
    icon="store"
    title="Que pena! Ainda não temos parceiros que entregam na sua região"
    text={'Mas você pode enviar uma\nsugestão para nós!'}
  >
    <ButtonMain strong secundary textFirst="enviar sugestão" onPress={onSuggestPress} />
  </EmptyState>
);

export function UnservedCity() {
  const { isSent, isSending, sendInterest } = useCityInterest();
  if (isSent) {
    return (
      <EmptyState
        drawing={<UnservedCitySvg />}
        title="Você será o primeiro a saber que chegamos na sua cidade!"
        text="Avisaremos assim que chegarmos! 😉"
      />
    );
  }
  return (
    <EmptyState
      drawing={<UnservedCitySvg />}
      title="Em breve estaremos atuando na sua cidade!"
      text="Quer o lumeco na sua cidade?"
    >
      <ButtonMain strong secundary textFirst="sim" loading={isSending} disabled={isSending} onPress={sendInterest} />
    </EmptyState>
  );
}

const CITY_INTEREST = 'CITY_INTEREST';

/** Whether the person has asked for the service in the city of the current address, which has none. */
function useCityInterest() {
  const dispatch = useAppDispatch();
  const city = useAppSelector(({ location }) => location.municipioIndisponivelData);
  // Kept by city, so that an answer that comes after another city was chosen says nothing about that one.
  const name = city ? `${city.nome}-${city.uf}` : '';
  // Nothing is loaded here: the answer lies in the cache for as long as the app runs, or until the person signs out.
  const { data: isSent } = useQuery({
    queryKey: [CITY_INTEREST, name],
    queryFn: () => false,
    initialData: false,
    enabled: false,
    gcTime: Number.POSITIVE_INFINITY,
  });
  const [sending, setSending] = useState<string>();

  const sendInterest = async () => {
    if (sending === name) return;
    setSending(name);
    try {
      if (city) await Requests.registraEuTarvoDelivery(city.cep ?? '', city.nome, city.uf);
      queryClient.setQueryData([CITY_INTEREST, name], true);
    } catch {
      dispatch(tellFailure());
    }
    setSending((current) => (current === name ? undefined : current));
  };

  return { isSent, isSending: sending === name, sendInterest };
}
