import { openPage } from '@/store/actions/openPage';

/** Opens the page that a category or a banner names. */
export const openNamedPage = (address: string) =>
  openPage(address, 'Erro ao tentar abrir página, por favor tente novamente mais tarde ');
