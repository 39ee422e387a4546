import { NoAddressSvg } from '@/_components/svg';
import { EmptyState } from './EmptyState';

export const NoAddress = () => (
  <EmptyState
    drawing={<NoAddressSvg />}
    title="Ei, cadê você?"
    text="Informe acima onde o pedido deve ser entregue, iremos te mostrar as melhores opções."
  />
);
