import type { DateTime, Id } from '../../src/records/common';
import type { Avaliacao, AvaliacaoQuesito, PlaceReview, PlaceReviews } from '../../src/records/order';
import type { Database } from '../server/database.ts';
import { idOf } from '../server/ids.ts';
import { DAY, timeAt } from '../server/time.ts';

const QUESTIONS: AvaliacaoQuesito[] = [
  { questao: 'Como estava seu pedido?', tipoResposta: 'ESTRELAS' },
  { questao: 'O que achou da entrega?', tipoResposta: 'ESTRELAS' },
  { questao: 'Pediria de novo nesse estabelecimento?', tipoResposta: 'SIMNAO' },
];

/** What a person is asked once an order has arrived. */
export const evaluation = (_id: Id, createdAt: DateTime, members: Partial<Avaliacao> = {}): Avaliacao => ({
  _id,
  status: 'TICKET',
  quesitos: QUESTIONS,
  createdAt,
  ...members,
});

type Opinion = { nome?: string; notaFinal: number; comentarioUsuario: string; respostaPlace?: string };

/** Of people who are not among the seeded ones. */
const AT_DONA_NICE: Opinion[] = [
  { nome: 'Marcos Vinícius', notaFinal: 5, comentarioUsuario: 'Melhor parmegiana da Barra. Vem sempre quente.' },
  { notaFinal: 3.5, comentarioUsuario: 'Comida boa, mas atrasou uns vinte minutos.' },
];

const ELSEWHERE: Opinion[] = [
  { nome: 'Jéssica', notaFinal: 5, comentarioUsuario: 'Tudo fresquinho e bem embalado. Já virei cliente.' },
  {
    nome: 'Antônio Carlos',
    notaFinal: 4,
    comentarioUsuario: 'Muito bom. A porção podia ser um pouco maior.',
    respostaPlace: 'Oi, Antônio! Anotado, vamos rever a porção. Obrigado!',
  },
  { nome: 'Luana', notaFinal: 4.5, comentarioUsuario: 'Entregador gentil e chegou antes do prazo.' },
  { nome: 'Seu Zé', notaFinal: 3, comentarioUsuario: 'Veio trocado, mas resolveram na hora.' },
  { nome: 'Priscila', notaFinal: 5, comentarioUsuario: 'Peço toda semana e nunca decepciona 💜' },
];

function olderReviews(db: Database, placeId: Id): PlaceReview[] {
  const place = Number(placeId.slice(2));
  const opinions = place === 1 ? AT_DONA_NICE : ELSEWHERE.filter((_, at) => (at + place) % 3 !== 0);
  return opinions.map(({ nome, ...opinion }, at) => ({
    _id: idOf('e5', place * 100 + at),
    usuario: nome ? { nome } : {},
    createdAt: timeAt(db.seededAt, -(12 + at * 9 + (place % 5)) * DAY),
    ...opinion,
  }));
}

/** What people wrote about a place, newest first. Reviews that are still being checked or were removed stay out. */
export function reviewsOf(db: Database, placeId: Id): PlaceReviews {
  const isRated = (db.places.get(placeId)?.notaAvaliacao ?? 0) > 0;
  const fromOrders = db.orders
    .where((order) => order.placeId === placeId)
    .flatMap(({ usuarioId, avaliacao, serverOnly }): PlaceReview[] => {
      if (avaliacao?.status !== 'AVALIACAO' || avaliacao.isExcluida || !avaliacao.comentarioUsuario) return [];
      const { _id, notaFinal = 0, createdAt, comentarioUsuario } = avaliacao;
      const { nome } = db.users.get(usuarioId) ?? {};
      return [
        {
          _id,
          usuario: { nome },
          notaFinal,
          createdAt,
          comentarioUsuario,
          respostaPlace: serverOnly.placeReply,
        },
      ];
    });
  const comentarios = [...fromOrders, ...(isRated ? olderReviews(db, placeId) : [])].sort((one, other) =>
    other.createdAt.localeCompare(one.createdAt),
  );
  return { comentarios, qtdAvaliacoes: comentarios.length };
}
