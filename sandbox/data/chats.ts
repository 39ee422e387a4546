/*
 * Holds the conversations between a person and a place about an order, and builds their messages
 * and participants. A message takes its two sides from the chat it belongs to, and the marketplace
 * id in `externalId` is what later tells who wrote it. The seed writes each chat from a short
 * script, dates the lines backwards from the last one, and ties the chat to its order.
 */
import type { ChatMessageRecord, ChatMessageStatus, ChatParticipant, ChatRecord } from '../../src/records/chat';
import type { Id } from '../../src/records/common';
import type { Database } from '../server/database.ts';
import { idOf } from '../server/ids.ts';
import { DAY, MINUTE, SECOND, timeAt } from '../server/time.ts';

/** Names and pictures are the place's and the person's own: `chatObject` gives what the app reads. */
export type StoredChat = {
  _id: Id;
  status: ChatRecord['status'];
  usuarioId: Id;
  placeId: Id;
  /**
   * Ties the chat to an order by its code; the seed also writes the chat's id on that order.
   */
  pedidoCodigo: string;
  /** The app sends it along, beside the session's token, to join the channel. */
  accessToken: string;
  /** Oldest first. */
  mensagens: ChatMessageRecord[];
};

/** A person has one id within the chats and another in the marketplace. */
export const personInChat = (chat: StoredChat): ChatParticipant => ({
  _id: `f7${chat.usuarioId.slice(2)}`,
  externalId: chat.usuarioId,
});
/**
 * Only the first two characters of the id are exchanged, so a place has the same chat id in all
 * its chats.
 */
export const placeInChat = (chat: StoredChat): ChatParticipant => ({
  _id: `f8${chat.placeId.slice(2)}`,
  externalId: chat.placeId,
});

export const channelOf = (chatId: Id): string => `private-channel-${chatId}`;

/**
 * A closed chat is passed over, so an order whose chat has ended gives undefined here.
 */
export const openChatOf = (db: Database, usuarioId: Id, pedidoCodigo: string): StoredChat | undefined =>
  db.chats.find(
    (chat) => chat.status === 'ABERTO' && chat.usuarioId === usuarioId && chat.pedidoCodigo === pedidoCodigo,
  );

/** What the person has yet to read. */
export const unreadFromPlace = (chat: StoredChat): ChatMessageRecord[] =>
  chat.mensagens.filter(
    ({ sender, status }) => sender.externalId === chat.placeId && (status === 'REGISTRADA' || status === 'ENVIADA'),
  );

/**
 * The chat must already have its `_id`, `usuarioId` and `placeId`, which are copied into the
 * message. All four times are set to `createdAt`, whatever the status, so even a failed message
 * has a sending time.
 */
export function messageIn(
  chat: StoredChat,
  {
    _id,
    conteudo,
    createdAt,
    status,
    isFromPlace,
  }: Pick<ChatMessageRecord, '_id' | 'conteudo' | 'createdAt' | 'status'> & { isFromPlace: boolean },
): ChatMessageRecord {
  const [person, place] = [personInChat(chat), placeInChat(chat)];
  return {
    _id,
    chatId: chat._id,
    conteudo,
    createdAt,
    enviadaAt: createdAt,
    updatedAt: createdAt,
    registradaAt: createdAt,
    status,
    sender: isFromPlace ? place : person,
    receiver: isFromPlace ? person : place,
  };
}

/**
 * Without a status the seed takes the line as read, 'LIDA'.
 */
type Line = [from: 'eu' | 'loja', text: string, status?: ChatMessageStatus];

/**
 * Covers the statuses in one conversation. The last twelve lines, ten 'REGISTRADA' and two
 * 'ENVIADA', are what `unreadFromPlace` finds; the person's own 'REGISTRADA' line is not among
 * them, since the sender is checked too. Changing a status near the end changes that count.
 */
const OPEN: Line[] = [
  ['eu', 'Olá Cantina Dona Nice, quero alterar meu pedido. 😁'],
  ['loja', 'Oi, Ana! Tudo bem? Aqui é a Nice 😊'],
  ['loja', 'Me diga o que você quer mudar.'],
  ['eu', 'Oi, Nice! Dá pra trocar o suco de laranja por um de maracujá?'],
  ['loja', 'Dá sim, ainda não saiu da cozinha.'],
  ['eu', 'Ótimo!'],
  ['eu', 'E o parmegiana pode vir sem cebola?'],
  ['loja', 'Pode. Sem cebola no molho também?'],
  ['eu', 'Isso, no molho também, por favor'],
  ['loja', 'Anotado aqui ✍️'],
  ['eu', 'O suco é do mesmo preço?'],
  ['loja', 'Mesmo preço, fica tudo igual.'],
  ['eu', 'Maravilha'],
  ['loja', 'Quer com açúcar ou sem?', 'EXCLUIDA'],
  ['loja', 'O de maracujá já vem levemente adoçado, tá?'],
  ['eu', 'Perfeito assim'],
  ['eu', 'Vocês mandam talher?'],
  ['loja', 'Só quando o cliente pede. Quer?'],
  ['eu', 'Quero dois, por favor'],
  ['loja', 'Vão dois kits 👍'],
  ['eu', 'Obrigada!'],
  ['eu', 'Ah, mais uma coisa: o interfone do prédio está quebrado', 'FALHA'],
  ['eu', 'O interfone do prédio está quebrado, pede pra ligar quando chegar?'],
  ['loja', 'Pode deixar, já avisei o Jorge, que vai fazer a entrega.'],
  ['eu', 'Ele conhece a rua? O número fica meio escondido'],
  ['loja', 'Conhece, ele entrega aí quase todo dia 😄'],
  ['eu', 'Então tá tranquilo'],
  ['loja', 'Qualquer coisa é só chamar por aqui.'],
  ['eu', 'Tá bom. Quanto tempo mais ou menos?', 'LIDA'],
  ['loja', 'Uns 35 minutos.'],
  ['eu', 'Sem pressa, é para o almoço das meninas'],
  ['eu', 'Consegue mandar um pouco de farofa à parte?', 'REGISTRADA'],
  ['eu', 'Se tiver custo, pode me dizer', 'PENDENTE'],
  ['loja', 'Ana, a farofa vai por nossa conta 💛', 'REGISTRADA'],
  ['loja', 'Está saindo do forno agora.', 'REGISTRADA'],
  ['loja', 'Só um minutinho que estou conferindo a sobremesa.', 'REGISTRADA'],
  ['loja', 'O pudim acabou de acabar 😔', 'REGISTRADA'],
  ['loja', 'Tenho mousse de limão ou cocada de forno.', 'REGISTRADA'],
  ['loja', 'As duas saem pelo mesmo valor.', 'REGISTRADA'],
  ['loja', 'Qual você prefere?', 'REGISTRADA'],
  ['loja', 'Se não puder responder agora, mando a mousse, que as crianças gostam mais.', 'REGISTRADA'],
  ['loja', 'Já embalei o parmegiana sem cebola.', 'REGISTRADA'],
  ['loja', 'E os dois kits de talher.', 'REGISTRADA'],
  ['loja', 'O Jorge está chegando aqui pra buscar.', 'ENVIADA'],
  ['loja', 'Me avisa da sobremesa? 🍋', 'ENVIADA'],
];

/**
 * No line names a status, so the whole chat counts as read and leaves nothing unread.
 */
const ENDED: Line[] = [
  ['eu', 'Olá Cantina Dona Nice, meu pedido está atrasado. Houve algum problema? 😐'],
  ['loja', 'Oi! Desculpa a demora, a chuva atrapalhou as entregas.'],
  ['loja', 'Seu pedido já está com o entregador, chega em 10 minutos.'],
  ['eu', 'Ah, tudo bem. Obrigada por avisar!'],
  ['loja', 'Nós que agradecemos a paciência 🙏'],
];

const ENDED_QUICKLY: Line[] = [
  ['eu', 'Olá Cantina Dona Nice, quero alterar meu endereço. 😁'],
  ['loja', 'Oi! É só o complemento ou a rua também?'],
  ['eu', 'Só o complemento: bloco B, apartamento 302'],
  ['loja', 'Prontinho, já passei para o entregador.'],
];

/**
 * A single line has none to be counted back from, so it is dated exactly `lastAgo` before the
 * seeding.
 */
const ENDED_WITHOUT_ANSWER: Line[] = [['eu', 'Olá Cantina Dona Nice, quero alterar meu pedido. 😁']];

const WITHOUT_PHONE: Line[] = [
  ['eu', 'Olá Empório da Esquina, quero alterar alguns detalhes sobre o meu pedido. 😁'],
  ['loja', 'Bom dia! Pode falar.'],
  ['eu', 'Pode deixar na portaria, com o seu Raimundo'],
  ['loja', 'Combinado!'],
];

/**
 * `lastAgo` is the age of the last line, not of the chat's beginning.
 */
type Seed = { place: number; pedidoCodigo: string; status: ChatRecord['status']; lines: Line[]; lastAgo: number };

/**
 * The position gives the chat's id, its access token and the range of its message ids, so a new
 * entry belongs at the end if the others are to keep theirs. The order is not by age.
 */
const CHATS: Seed[] = [
  { place: 1, pedidoCodigo: 'APRO02', status: 'ABERTO', lines: OPEN, lastAgo: 2 * MINUTE },
  { place: 1, pedidoCodigo: 'CHAT01', status: 'ENCERRADO', lines: ENDED, lastAgo: DAY },
  { place: 9, pedidoCodigo: 'APRO04', status: 'ABERTO', lines: WITHOUT_PHONE, lastAgo: 12 * MINUTE },
  { place: 1, pedidoCodigo: 'CHAT02', status: 'ENCERRADO', lines: ENDED_WITHOUT_ANSWER, lastAgo: 2 * DAY },
  { place: 1, pedidoCodigo: 'CHAT03', status: 'ENCERRADO', lines: ENDED_QUICKLY, lastAgo: 3 * DAY },
];

export function seedChats(db: Database): void {
  CHATS.forEach(({ place, pedidoCodigo, status, lines, lastAgo }, index) => {
    // Made with no messages at first, because `messageIn` needs the chat itself to fill in ids and
    // participants.
    const chat: StoredChat = {
      _id: idOf('f3', index + 1),
      status,
      usuarioId: idOf('a1', 1),
      placeId: idOf('b1', place),
      pedidoCodigo,
      accessToken: `chat-${index + 1}`,
      mensagens: [],
    };
    // Lines are 20 seconds apart, counted back from the last. In the first chat, with 45 lines and
    // the last 2 minutes old, the opening line lies 44 * 20 seconds earlier, at 16 minutes 40
    // seconds. Message ids leave room for 1000 lines per chat: the second chat starts at 1001.
    chat.mensagens = lines.map(([from, conteudo, state = 'LIDA'], line) =>
      messageIn(chat, {
        _id: idOf('f9', index * 1000 + line + 1),
        conteudo,
        createdAt: timeAt(db.seededAt, -lastAgo - (lines.length - 1 - line) * 20 * SECOND),
        status: state,
        isFromPlace: from === 'loja',
      }),
    );
    db.chats.set(chat._id, chat);
    // Orders must be seeded before the chats for this link to be made. Where no order has the
    // code, the chat is stored all the same and nothing points to it.
    const order = db.orders.find((one) => one.codigo === pedidoCodigo);
    if (order) order.chatId = chat._id;
  });
}
