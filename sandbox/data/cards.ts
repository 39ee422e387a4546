import type { Id } from '../../src/records/common';
import type { CreditCard } from '../../src/records/payment';
import type { Database } from '../server/database.ts';
import { idOf } from '../server/ids.ts';
import { PAYMENT_METHODS } from './paymentMethods.ts';
import type { StoredUser } from './users.ts';

/** `creditCardRecord` gives what the app reads. */
export type StoredCard = CreditCard & {
  serverOnly: {
    usuarioId: Id;
    /** As the card provider writes it; a test charge names the card by it. */
    truncatedCard: string;
    /** Counts as confirmed on the first device that its owner uses, so that one of the seeded cards asks nothing. */
    trustsFirstDevice?: boolean;
  };
};

export const creditCardRecord = ({ serverOnly: _, ...card }: StoredCard): CreditCard => card;

/** The person's saved cards, oldest first. */
export const cardsOf = (db: Database, usuarioId: Id): StoredCard[] =>
  db.cards.where((card) => card.serverOnly.usuarioId === usuarioId);

/** The card's code is not asked again on the device that the person checked in with last. */
export function confirmOnDevice(card: StoredCard, user: StoredUser): void {
  const device = user.serverOnly.checkIn?.uniqueId;
  if (device) card.devices = { ...card.devices, [device]: { isValidated: true } };
}

/** Saving the same card again only renames it. */
export function saveCard(
  db: Database,
  user: StoredUser,
  { sigla, truncatedCard, nickname }: { sigla: string; truncatedCard: string; nickname: string },
): void {
  const known = cardsOf(db, user._id).find(({ serverOnly }) => serverOnly.truncatedCard === truncatedCard);
  if (known) {
    known.nickname = nickname;
    return;
  }
  const _id = db.nextId('f2');
  db.cards.set(_id, {
    _id,
    siglaCartao: sigla,
    lastNumber: truncatedCard.slice(-4),
    nomeCartao: PAYMENT_METHODS[sigla]?.nome ?? 'Cartão de crédito',
    nickname,
    serverOnly: { usuarioId: user._id, truncatedCard },
  });
}

const ANOTHER_PHONE = { b7d1f0c2a94e5508: { isValidated: true } };

export function seedCards(db: Database): void {
  const seeds: (Omit<CreditCard, '_id'> & { trustsFirstDevice?: boolean })[] = [
    { siglaCartao: 'VISA_CREDITO', lastNumber: '4821', nomeCartao: 'Visa crédito', devices: ANOTHER_PHONE },
    {
      siglaCartao: 'MASTER_CREDITO',
      lastNumber: '0937',
      nomeCartao: 'Mastercard crédito',
      nickname: 'Cartão da família',
    },
    {
      siglaCartao: 'ELO_CREDITO',
      lastNumber: '6610',
      nomeCartao: 'Elo crédito',
      nickname: 'Do dia a dia',
      trustsFirstDevice: true,
    },
    {
      siglaCartao: 'SOROCRED_CREDITO',
      lastNumber: '3345',
      nomeCartao: 'Sorocred',
      nickname: 'Compras do mês',
      devices: ANOTHER_PHONE,
    },
    {
      siglaCartao: 'AMERICAN_EXPRESS_CREDITO',
      lastNumber: '1005',
      nomeCartao: 'American Express crédito',
      nickname: 'fixo',
      devices: ANOTHER_PHONE,
    },
  ];
  seeds.forEach(({ trustsFirstDevice, ...card }, index) => {
    const _id = idOf('f2', index + 1);
    db.cards.set(_id, {
      _id,
      ...card,
      serverOnly: { usuarioId: idOf('a1', 1), truncatedCard: `**** ${card.lastNumber}`, trustsFirstDevice },
    });
  });
}
