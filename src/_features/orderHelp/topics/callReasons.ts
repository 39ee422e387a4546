/** The reason that is recorded for a call, by the help topic that led to it. */
export const CALL_REASONS: Partial<Record<string, string>> = {
  MEU_PEDIDO_VEIO_ERRADO: 'Pedido veio errado',
  MEU_PEDIDO_NAO_FOI_ENTREGUE: 'Meu pedido não foi entregue',
  MEU_PEDIDO_ESTA_ATRASADO: 'Pedido atrasado',
  MEU_PEDIDO_AINDA_NAO_FOI_ENTREGUE: 'Meu pedido ainda não foi entregue',
  PROBLEMA_DE_QUALIDADE_COM_O_PEDIDO: 'Problema de qualidade com o pedido',
  VALOR_COBRADO_ERRADO: 'Valor cobrado errado',
  MEU_ENDERECO_ESTA_ERRADO: 'Meu endereço está errado',
  TENHO_UM_PROBLEMA_COM_O_PAGAMENTO: 'Tenho um problema com o pagamento',
  PROBLEMA_COM_O_PAGAMENTO: 'Problema com o pagamento',
  QUERO_ALTERAR_O_ENDERECO_DE_ENTREGA: 'Quero alterar o endereço de entrega',
  QUERO_ALTERAR_A_FORMA_DE_PAGAMENTO: 'Quero alterar a forma de pagamento',
  QUERO_ALTERAR_MEU_PEDIDO: 'Quero alterar meu pedido',
};
