import { ENUM_ORDER_STATUSES } from '@/catalogue/orders/orderStatus';
import { sameNames } from '@/helpers/sameNames';
import type { OrderStatus, Pedido } from '@/records';
import type { OrderHelpTopic } from '@/services/navigation/routeParams';

const ENUM_ORDER_HELP_TOPICS = sameNames(
  'MEU_PEDIDO_VEIO_ERRADO',
  'MEU_PEDIDO_NAO_FOI_ENTREGUE',
  'MEU_PEDIDO_AINDA_NAO_FOI_ENTREGUE',
  'PROBLEMA_DE_QUALIDADE_COM_O_PEDIDO',
  'VALOR_COBRADO_ERRADO',
  'MEU_PEDIDO_ESTA_ATRASADO',
  'MEU_ENDERECO_ESTA_ERRADO',
  'TENHO_UM_PROBLEMA_COM_O_PAGAMENTO',
  'PROBLEMA_COM_O_PAGAMENTO',
  'QUERO_ALTERAR_O_ENDERECO_DE_ENTREGA',
  'QUERO_ALTERAR_A_FORMA_DE_PAGAMENTO',
  'QUERO_ALTERAR_MEU_PEDIDO',
);

type AvailableTopic = {
  /** In the list of topics. */
  text: string;
  topic: OrderHelpTopic;
  getIsAvailable: (order: Pedido) => boolean;
};

const { AGUARDANDO_APROVACAO, APROVADO, EM_PRODUCAO, EM_SEPARACAO, A_CAMINHO, ENTREGUE, PAGAMENTO_PENDENTE } =
  ENUM_ORDER_STATUSES;

const isIn =
  (...statuses: OrderStatus[]) =>
  ({ status }: Pedido) =>
    statuses.includes(status);

const isNew = isIn(APROVADO, AGUARDANDO_APROVACAO);
const isInTheMaking = isIn(EM_PRODUCAO, EM_SEPARACAO);
const isDelivered = isIn(ENTREGUE);

const broughtHome = (isAvailable: (order: Pedido) => boolean) => (order: Pedido) =>
  isAvailable(order) && !order.entrega?.isRetirada;

const TALK_TO_PLACE = 'Recomendo que entre em contato com o estabelecimento. 💜';
const CHANGE_ADDRESS =
  'Opaa, sem problema algum, é bem facinho.\n\nPode entrar em contato diretamente com o estabelecimento e solicitar a alteração. 💜';

export const ORDER_HELP_TOPICS: readonly AvailableTopic[] = [
  {
    text: 'Quero alterar o endereço de entrega',
    getIsAvailable: broughtHome(isNew),
    topic: {
      sigla: ENUM_ORDER_HELP_TOPICS.QUERO_ALTERAR_O_ENDERECO_DE_ENTREGA,
      title: 'Meu endereço está errado',
      description: CHANGE_ADDRESS,
      buttonType: 'LIGACAO',
    },
  },
  {
    text: 'Quero alterar a forma de pagamento',
    getIsAvailable: isNew,
    topic: {
      sigla: ENUM_ORDER_HELP_TOPICS.QUERO_ALTERAR_A_FORMA_DE_PAGAMENTO,
      title: 'Quero alterar a forma de pegamento',
      description: `Opaaa, vamos lá?\n\n${TALK_TO_PLACE}`,
      buttonType: 'LIGACAO',
    },
  },
  {
    text: 'Quero alterar meu pedido',
    getIsAvailable: isNew,
    topic: {
      sigla: ENUM_ORDER_HELP_TOPICS.QUERO_ALTERAR_MEU_PEDIDO,
      title: 'Quero alterar meu pedido',
      description: `Opaaa, é facim facim.\n\n${TALK_TO_PLACE}`,
      itensSelecionados: true,
      buttonType: 'LIGACAO',
    },
  },
  {
    text: 'Meu pedido está atrasado',
    getIsAvailable: broughtHome(isInTheMaking),
    topic: {
      sigla: ENUM_ORDER_HELP_TOPICS.MEU_PEDIDO_ESTA_ATRASADO,
      title: 'Meu pedido está atrasado',
      description: `Sentimos muito por isso, meu TDlover 😕\n\n${TALK_TO_PLACE}`,
      buttonType: 'LIGACAO',
    },
  },
  {
    text: 'Meu endereço está errado',
    getIsAvailable: broughtHome(isInTheMaking),
    topic: {
      sigla: ENUM_ORDER_HELP_TOPICS.MEU_ENDERECO_ESTA_ERRADO,
      title: 'Meu endereço está errado',
      description: CHANGE_ADDRESS,
      buttonType: 'LIGACAO',
    },
  },
  {
    text: 'Tenho um problema com o pagamento',
    getIsAvailable: isInTheMaking,
    topic: {
      sigla: ENUM_ORDER_HELP_TOPICS.TENHO_UM_PROBLEMA_COM_O_PAGAMENTO,
      title: 'Problema com o pagamento',
      description: `Sentimos muito por isso, mas tudo vai dar certo, tá?!\n\n${TALK_TO_PLACE}`,
      buttonType: 'LIGACAO',
    },
  },
  {
    text: 'Meu pedido ainda não foi entregue',
    getIsAvailable: isIn(A_CAMINHO),
    topic: {
      sigla: ENUM_ORDER_HELP_TOPICS.MEU_PEDIDO_AINDA_NAO_FOI_ENTREGUE,
      title: 'Meu pedido ainda não foi entregue',
      description: `Poooxa, sinto muito por isso, meu TD lover. 😕\n\n${TALK_TO_PLACE}`,
      buttonType: 'LIGACAO',
    },
  },
  {
    text: 'Meu pedido veio errado',
    getIsAvailable: broughtHome(isDelivered),
    topic: {
      sigla: ENUM_ORDER_HELP_TOPICS.MEU_PEDIDO_VEIO_ERRADO,
      title: 'Meu pedido veio errado',
      description:
        'Oi, vou te ajudar a resolver isso! Por favor, descreva aqui embaixo o que veio errado ou o que faltou no seu pedido para resolvermos isso juntos. 💜',
      placeholder: 'Descreva aqui o que exatamente chegou errado: o pedido inteiro ou um item do pedido.',
      itensSelecionados: true,
      options: [
        { label: 'Item incompleto ou não entregue', value: 'ITEM_INCOMPLETO_OU_NAO_ENTREGUE', key: '01' },
        { label: 'Item veio errado', value: 'ITEM_VEIO_ERRADO', key: '02' },
        { label: 'Não respeitaram a observação', value: 'NAO_RESPEITARAM_A_OBSERVACAO', key: '03' },
      ],
      textArea: true,
      acceptsFiles: true,
      buttonType: 'FORMULARIO',
    },
  },
  {
    text: 'Não recebi meu pedido',
    getIsAvailable: broughtHome(isDelivered),
    topic: {
      sigla: ENUM_ORDER_HELP_TOPICS.MEU_PEDIDO_NAO_FOI_ENTREGUE,
      title: 'Não recebi meu pedido',
      description:
        'Seu pedido saiu para entrega, mas não chegou até você? Conta aqui embaixo o que aconteceu, vamos resolver isso juntos. 💜',
      placeholder:
        'Você pode nos contar se já entrou em contato com o estabelecimento, se o tempo de entrega já ultrapassou o limite informado, e o que mais você achar necessário.',
      itensSelecionados: true,
      textArea: true,
      acceptsFiles: true,
      buttonType: 'FORMULARIO',
    },
  },
  {
    text: 'Problema de qualidade com o pedido',
    getIsAvailable: isDelivered,
    topic: {
      sigla: ENUM_ORDER_HELP_TOPICS.PROBLEMA_DE_QUALIDADE_COM_O_PEDIDO,
      title: 'Problema de qualidade com o pedido',
      description:
        'Lamentamos muito pelo ocorrido 😕\nConta aqui embaixo o que aconteceu para que possamos resolver isso juntos. 💜',
      placeholder:
        'Descreva aqui quais foram os problemas com o seu pedido, e se já foi feito o contato com o estabelecimento.',
      itensSelecionados: true,
      textArea: true,
      buttonType: 'FORMULARIO',
    },
  },
  {
    text: 'Valor cobrado errado',
    getIsAvailable: isDelivered,
    topic: {
      sigla: ENUM_ORDER_HELP_TOPICS.VALOR_COBRADO_ERRADO,
      title: 'Valor cobrado errado',
      description:
        'Sinto muito por isso, meu TDlover 😕\nMe explica aqui embaixo com o máximo de detalhes pra gente te ajudar. 💜',
      placeholder: 'Descreva aqui como o valor foi cobrado errado, e se o contato com o estabelecimento já foi feito.',
      itensSelecionados: true,
      textArea: true,
      buttonType: 'FORMULARIO',
    },
  },
  {
    text: 'Problema com o pagamento',
    getIsAvailable: isIn(PAGAMENTO_PENDENTE),
    topic: {
      sigla: ENUM_ORDER_HELP_TOPICS.PROBLEMA_COM_O_PAGAMENTO,
      title: 'Problema com o pagamento',
      description:
        'Sentimos muito por isso, mas tudo vai dar certo, tá?!\n\nRecomendo que você entre em contato com o estabelecimento. 💜',
      buttonType: 'LIGACAO',
    },
  },
];

export const getAvailableTopicsByOrder = (order: Pedido): AvailableTopic[] =>
  ORDER_HELP_TOPICS.filter(({ getIsAvailable }) => getIsAvailable(order));
