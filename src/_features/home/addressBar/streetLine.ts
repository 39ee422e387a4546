import { capitalize } from '@/helpers';
import type { DeliveryAddress } from '@/records';

/** "SEM NÚMERO" and other long house numbers take room from the street. */
const LONG_NUMBER = 6;

/** The street as the one line of the address bar can hold it. */
export function streetLine({ logradouro = '', numero = '' }: Pick<DeliveryAddress, 'logradouro' | 'numero'>): string {
  const [tooLong, cutAt] = numero.length >= LONG_NUMBER ? [25, 22] : [30, 27];
  const street = capitalize(numero ? `${logradouro},` : logradouro);
  return logradouro.length < tooLong ? street : `${street.slice(0, cutAt).trim()}...`;
}
