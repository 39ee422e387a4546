import { useState } from 'react';
import { Requests } from '@/services/requests';
import { useAppSelector } from '@/store';

export type CityInterest = { isSent: boolean; isSending: boolean; sendInterest: () => void };

/** Whether the person has asked for the service in the city of the current address, which has none. */
export function useCityInterest() {
  const city = useAppSelector(({ location }) => location.municipioIndisponivelData);
  const name = city ? `${city.nome}-${city.uf}` : '';
  // By city: an answer that arrives after another city was chosen says nothing about that one.
  const [registered, setRegistered] = useState<string>();
  const [sending, setSending] = useState<string>();

  const sendInterest = async () => {
    if (sending === name) return;
    if (!city) {
      setRegistered(name);
      return;
    }
    setSending(name);
    try {
      await Requests.registraEuTarvoDelivery(city.cep ?? '', city.nome, city.uf);
      setRegistered(name);
    } catch {
      // The button can be pressed again.
    }
    setSending((current) => (current === name ? undefined : current));
  };

  return { isSent: registered === name, isSending: sending === name, sendInterest };
}
