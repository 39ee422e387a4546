import type { RouteParams } from '@/services/navigation/routeParams';
import { maskPostalCode, titleCase } from '../helpers/addressTexts';

type Place = RouteParams['SELECT_DELIVERY_ADDRESS']['place'];

/** Where the place itself is, in two lines; what is not known adds nothing. */
export function placeAddressLines({ endereco = {}, municipio: state }: Place): { street: string; district: string } {
  const { logradouro, numero, bairro, cep, municipio: city } = endereco;
  const cityText = bairro && city?.nome ? `, ${titleCase(city.nome)}-${state?.uf ?? ''}` : '';
  return {
    street: titleCase([logradouro, numero].filter(Boolean).join(', ')),
    district: `${bairro ? titleCase(bairro) : ''}${cityText}${cityText && cep ? `, ${maskPostalCode(cep)}` : ''}`,
  };
}
