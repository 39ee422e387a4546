/*
 * Describes the sample people of the sandbox as plain data, each put together to bring out one
 * situation in the app, such as a forced update or an account without a name. The type lets an
 * entry give just the account fields that matter for its situation, and the list fills it in for
 * numbers 1 to 22. Nothing is computed here. An about text such as "25 finished orders" is a
 * description alone: the entry holds no orders, so editing the text does not change them.
 */
import type { Hints, Usuario } from '../../src/records/account';

/**
 * Account fields are optional through Partial, while number and about must be given. The compiler
 * does not check that numbers differ, and a repeated one would give two people the same phone
 * ending. Stay clear of 9001 to 9005 as well, since outcomeOfSms answers those endings with errors
 * or a delay. A key written as undefined, like email for number 2, is still a key: spread over an
 * object with an email it replaces that value, which a key left out would not do.
 */
export type Person = Partial<Omit<Usuario, 'hints'>> & {
  /** The last four digits of the number. */
  number: number;
  /** What to sign in as this person for, in a few words for the control desk. */
  about: string;
  /**
   * Left out by number 3 alone, the person who is new and has no name, so it has to stay optional.
   */
  nome?: string;
  /**
   * Taken out of Usuario above and declared afresh, because an intersection would otherwise demand
   * both types of the field at once.
   */
  hints?: Hints;
  /** Street and house number of the one address; absent: none, or a list of its own. */
  at?: [street: string, house: number];
  /**
   * Set by number 22 alone, who lives in Feira de Santana; readers of the list must cope with
   * undefined for the others.
   */
  city?: number;
};

/** One set of prompts each, since prompts hide one another. */
export const PEOPLE: Person[] = [
  {
    number: 1,
    about: 'everything: coupons, cards, orders, chats',
    nome: 'Ana Souza',
    gender: 'Feminino',
    birthday: '1991-08-14T03:00:00.000Z',
    hints: {
      placeLayout: 'UNIQUE_BASE_B',
      coupon: { hasCouponAvailable: true },
      lottery: { isAvailable: true, isFloatingBannerVisible: false },
      isFidelityCardVisible: true,
    },
  },
  {
    number: 2,
    about: 'no e-mail and no order yet',
    nome: 'Bernardette Lima',
    email: undefined,
    at: ['Rua João Pondé', 88],
  },
  { number: 3, about: 'new here: no name, address or order', cpf: undefined, email: undefined },
  {
    number: 4,
    about: 'a coupon not seen yet',
    nome: 'Davi Ribeiro',
    hints: { coupon: { hasCouponAvailable: true, quantityNewCouponWasViewed: 0 } },
    at: ['Rua Sabino Silva', 31],
  },
  {
    number: 5,
    about: 'gets to know the fidelity card',
    nome: 'Eva Santana',
    hints: { hasSeenOnboardingFidelityCard: undefined, isFidelityCardVisible: true },
    at: ['Rua Recife', 45],
  },
  { number: 6, about: 'has won a fidelity coupon', nome: 'Fabio Teles', at: ['Rua Cezar Zama', 170] },
  {
    number: 7,
    about: 'is asked to rate the app',
    nome: 'Gil Moreira',
    hints: { storeReview: { isVisible: true } },
    at: ['Rua Guadalajara', 260],
  },
  {
    number: 8,
    about: 'is asked about the fidelity card',
    nome: 'Hugo Barreto',
    hints: {
      metric: {
        title: 'Cartão fidelidade',
        description: 'O que você está achando do seu cartão fidelidade?',
        type: 'CSAT',
        metricName: 'FIDELITY_CARD_USER_IN_PROGRESS',
      },
      isFidelityCardVisible: true,
    },
    at: ['Rua Belo Horizonte', 301],
  },
  { number: 9, about: 'a survey with every kind of question', nome: 'Iara Conceição', at: ['Rua do Cabeça', 64] },
  { number: 10, about: 'is asked for a mark from 0 to 10', nome: 'Joel Pinheiro', at: ['Rua das Hortênsias', 110] },
  { number: 11, about: 'is asked about the list of carts', nome: 'Lia Fontes', at: ['Rua Chile', 25] },
  {
    number: 12,
    about: 'is asked about the first chat',
    nome: 'Leo Sampaio',
    firstChat: true,
    at: ['Rua Airosa Galvão', 208],
  },
  {
    number: 13,
    about: 'no coupons, and cashback only to save up',
    nome: 'Mara Tavares',
    isCouponActive: false,
    at: ['Rua Barão de Sergy', 350],
  },
  {
    number: 14,
    about: 'an update on offer, 11 orders under way',
    nome: 'Nina Vasconcelos',
    isShowBannerAnaliseScr: true,
    hints: {
      appUpdate: {
        isAvailable: true,
        type: 'warn',
        version: '9.0.0',
        news: [
          { title: 'Pedido agendado', description: 'Escolha o dia e a hora em que quer receber.' },
          { title: 'Carrinho mais rápido', description: 'Endereço e pagamento agora ficam numa tela só.' },
        ],
      },
    },
    at: ['Rua Florianópolis', 72],
  },
  {
    number: 15,
    about: 'must update the app',
    nome: 'Otto Brandão',
    hints: { appUpdate: { isAvailable: true, type: 'force', version: '9.0.0' } },
    at: ['Rua Ceará', 516],
  },
  {
    number: 16,
    about: 'no card in the vault yet, NuPay in one touch',
    nome: 'Paula Queiroz',
    isNuPayAuthorized: true,
    hints: { braintree: { isActive: true, is2FaEnabled: true } },
    at: ['Rua das Acácias', 92],
  },
  { number: 17, about: '25 finished orders', nome: 'Rui Cerqueira', at: ['Rua do Passo', 130] },
  { number: 18, about: '20 finished orders', nome: 'Sara Bittencourt', at: ['Rua das Rosas', 54] },
  {
    number: 19,
    about: 'gets to know scheduled delivery',
    nome: 'Tito Menezes',
    hints: { hasSeenScheduledDelivery: false },
    at: ['Rua Leoni Ramos', 301],
  },
  {
    number: 20,
    about: 'a lottery over the home',
    nome: 'Uma Carvalho',
    hints: { lottery: { isAvailable: true, isFloatingBannerVisible: true } },
    at: ['Rua Afonso Celso', 502],
  },
  {
    number: 21,
    about: 'has yet to accept the privacy policy',
    nome: 'Vera Matos',
    isCientePoliticaPrivacidade: false,
    at: ['Rua Plínio Moscoso', 80],
  },
  {
    number: 22,
    about: 'lives in Feira de Santana, without cashback',
    nome: 'Zeca Dórea',
    cashbackAtivo: false,
    city: 2,
    at: ['Rua Castro Alves', 128],
  },
];
