type ContactPlaceReason = {
  /** Kept on the phone and sent with the records of calls and chats. */
  value: string;
  text: string;
  /** How the first message of a chat goes on after the greeting. */
  message: string;
};

export const CONTACT_PLACE_REASONS: readonly ContactPlaceReason[] = [
  {
    value: 'Meu pedido está atrasado',
    text: 'Pedido atrasado',
    message: 'meu pedido está atrasado. Houve algum problema? 😐',
  },
  { value: 'Quero alterar meu pedido', text: 'Alterar itens do pedido', message: 'quero alterar meu pedido. 😁' },
  {
    value: 'Quero alterar dados do meu pedido',
    text: 'Alterar dados do pedido',
    message: 'quero alterar alguns detalhes sobre o meu pedido. 😁',
  },
  {
    value: 'Adicionar detalhes ao meu endereço',
    text: 'Observação sobre a entrega',
    message: 'quero alterar meu endereço. 😁',
  },
];
