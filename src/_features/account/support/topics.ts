import type { UserFeedbackType } from '@/records';
import type { FeedbackTopic } from '@/services/navigation/routeParams';

export const TIVE_PROBLEMA_PEDIDO = 'Tive um problema com um pedido';
const TIVE_PROBLEMA_FINALIZAR_PEDIDO = 'Tive um problema ao finalizar um pedido';
const TENHO_IDEIA_MELHORAR_APP = 'Tenho uma ideia para melhorar o app';
const ENCONTREI_PROBLEMA_APP = 'Encontrei um problema no app';
const RECEIVED_A_STRANGE_MESSAGE = 'Recebi uma mensagem estranha';
const TENHO_DUVIDA_APP = 'Tenho uma dúvida sobre o app';

/** What a message to the staff can be about. */
export const FEEDBACK_TOPICS: FeedbackTopic[] = [
  {
    text: TIVE_PROBLEMA_FINALIZAR_PEDIDO,
    placeholder: 'Descreva o que aconteceu',
    description:
      'Oi, vou te ajudar a resolver! Por favor, descreva aqui embaixo o que aconteceu para resolvermos isso juntos. 💜',
  },
  {
    text: TENHO_IDEIA_MELHORAR_APP,
    placeholder: 'Descreva aqui a sua sugestão',
    description: 'Queremos te ouvir, sempre! 😍\nConta pra gente a sua sugestão. 💜',
  },
  {
    text: ENCONTREI_PROBLEMA_APP,
    placeholder: 'Descreva aqui o erro encontrado',
    description: 'Por favor, descreva aqui embaixo o que aconteceu para que possamos resolver o mais rápido possível.',
  },
  {
    text: RECEIVED_A_STRANGE_MESSAGE,
    placeholder: 'Descreva o que aconteceu',
    description: 'Por favor, nos detalhe a mensagem recebida e o número que entrou em contato com você.',
  },
  {
    text: TENHO_DUVIDA_APP,
    placeholder: 'Descreva aqui a sua dúvida',
    description: 'Por favor, descreva aqui embaixo com detalhes qual a sua dúvida. Vamos te ajudar! 💜',
  },
];

/** What the server calls the kinds of messages. It knows one of them by the name of its key. */
const ENUM_USER_FEEDBACK_TYPE = {
  IDEIA_MELHORIA_FEEDBACK_TYPE: 'IDEIA_MELHORIA',
  PROBLEMA_PEDIDO_FEEDBACK_TYPE: 'PROBLEMA_PEDIDO',
  PROBLEMA_APP_FEEDBACK_TYPE: 'PROBLEMA_NO_APP',
  PROBLEMA_FINALIZAR_PEDIDO_FEEDBACK_TYPE: 'PROBLEMA_FINALIZAR_PEDIDO_FEEDBACK_TYPE',
  DUVIDA_FEEDBACK_TYPE: 'DUVIDA_APP',
  STRANGE_MESSAGE: 'MENSAGEM_ESTRANHA',
} as const;

const TYPE_OF_TOPIC: Readonly<Record<string, UserFeedbackType>> = {
  [TENHO_IDEIA_MELHORAR_APP]: ENUM_USER_FEEDBACK_TYPE.IDEIA_MELHORIA_FEEDBACK_TYPE,
  [TIVE_PROBLEMA_PEDIDO]: ENUM_USER_FEEDBACK_TYPE.PROBLEMA_PEDIDO_FEEDBACK_TYPE,
  [ENCONTREI_PROBLEMA_APP]: ENUM_USER_FEEDBACK_TYPE.PROBLEMA_APP_FEEDBACK_TYPE,
  [TIVE_PROBLEMA_FINALIZAR_PEDIDO]: ENUM_USER_FEEDBACK_TYPE.PROBLEMA_FINALIZAR_PEDIDO_FEEDBACK_TYPE,
  [TENHO_DUVIDA_APP]: ENUM_USER_FEEDBACK_TYPE.DUVIDA_FEEDBACK_TYPE,
  [RECEIVED_A_STRANGE_MESSAGE]: ENUM_USER_FEEDBACK_TYPE.STRANGE_MESSAGE,
};

/** Empty for a topic that the server has no name for. */
export const feedbackTypeOf = ({ text }: FeedbackTopic): UserFeedbackType => TYPE_OF_TOPIC[text] ?? '';
