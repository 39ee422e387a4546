import { number as checkNumber } from 'card-validator';
import { maskDigits, validaCpf } from '@/helpers';
import type { CardBrand } from '@/records';

type CardTexts = {
  number: string;
  nomeTitular: string;
  cvv: string;
  /** "MM/YY" */
  validade: string;
  /** "000.000.000-00" */
  cpf: string;
  nickname: string;
};

export type CardField = keyof CardTexts;

export type CardForm = CardTexts & {
  /**
   * The brand of the number. It stays, with the limits below, until another brand is recognised, also while the number
   * is corrected.
   */
  brand: CardBrand | '';
  numberLimit: number;
  cvvLength: number;
  /** The fields that are shown as wrong. */
  faults: Partial<Record<CardField, boolean>>;
};

export const EMPTY_CARD: CardForm = {
  number: '',
  nomeTitular: '',
  cvv: '',
  validade: '',
  cpf: '',
  nickname: '',
  brand: '',
  numberLimit: 20,
  cvvLength: 3,
  faults: {},
};

const withoutSpaces = (text: string): string => text.replace(/\s/g, '');

const LETTER_OR_SIGN = /[!-/:-~]/;

/** Digits with a space after each of the given counts, as they are printed on the card. */
function inGroups(digits: string, gaps: number[]): string {
  const ends = [...gaps, digits.length];
  return ends
    .map((end, index) => digits.slice(ends[index - 1] ?? 0, end))
    .filter(Boolean)
    .join(' ');
}

function typeNumber(form: CardForm, text: string): CardForm {
  if (LETTER_OR_SIGN.test(text)) return form;
  const { card, isPotentiallyValid } = checkNumber(text);
  const faults = { ...form.faults, number: !isPotentiallyValid };
  if (!isPotentiallyValid || !card) return { ...form, number: text, faults };
  const longest = card.lengths.at(-1) ?? 0;
  return {
    ...form,
    number: inGroups(withoutSpaces(text).slice(0, longest), card.gaps),
    brand: card.type as CardBrand,
    numberLimit: longest + card.gaps.length,
    cvvLength: card.code.size,
    faults,
  };
}

function typeCvv(form: CardForm, cvv: string): CardForm {
  if (LETTER_OR_SIGN.test(cvv) || cvv.includes(' ')) return form;
  return { ...form, cvv, faults: { ...form.faults, cvv: cvv.length < form.cvvLength } };
}

const MONTHS = 12;

function typeValidade(form: CardForm, text: string): CardForm {
  const validade = maskDigits('99/99', text);
  const isFault = validade ? Number(validade.slice(0, 2)) > MONTHS : form.faults.validade;
  return { ...form, validade, faults: { ...form.faults, validade: isFault } };
}

const CPF_PATTERN = '999.999.999-99';

function typeCpf(form: CardForm, text: string): CardForm {
  const cpf = maskDigits(CPF_PATTERN, text);
  return { ...form, cpf, faults: { ...form.faults, cpf: cpf.length === CPF_PATTERN.length && !validaCpf(cpf) } };
}

const TYPE: Record<CardField, (form: CardForm, text: string) => CardForm> = {
  number: typeNumber,
  cvv: typeCvv,
  validade: typeValidade,
  cpf: typeCpf,
  nomeTitular: (form, nomeTitular) => ({ ...form, nomeTitular, faults: { ...form.faults, nomeTitular: false } }),
  nickname: (form, nickname) => ({ ...form, nickname }),
};

/** The form after a person typed into a field, which may have refused the text. */
export const typeInto = (form: CardForm, field: CardField, text: string): CardForm => TYPE[field](form, text);

const SHORTEST_NAME = 3;

/** The first field that keeps the card from being sent. */
export function firstFault({ faults, number, validade, cvv, cvvLength, cpf, nomeTitular }: CardForm) {
  const checks: [CardField, boolean][] = [
    ['number', checkNumber(withoutSpaces(number)).isValid && !faults.number],
    ['validade', validade.length === 'MM/YY'.length && !faults.validade],
    ['cvv', cvv.length === cvvLength && !faults.cvv],
    ['cpf', validaCpf(cpf)],
    ['nomeTitular', nomeTitular.length >= SHORTEST_NAME],
  ];
  return checks.find(([, passes]) => !passes)?.[0];
}

export const panOf = ({ number }: CardTexts): string => withoutSpaces(number);
