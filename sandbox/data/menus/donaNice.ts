/*
 * Menu data for the cantina, as a tree: a section holds dishes or further sections, three levels
 * deep under "Massas", and the last one has nothing but a name. Choice groups and small helpers
 * come first, since the list reads them while the module loads. A dish's last argument gathers
 * whatever sets it apart, such as stock, sale by weight, season or status. The names in `suggests`
 * repeat those of dishes further down, letter for letter, so rename both together.
 */
import { chooseFreely, chooseOne, chooseUpTo, dish, offer, type Section } from './menu.ts';

/**
 * Shared by dishes of the day, the fried fish and some of the meats. Fried aipim is the one option
 * with an amount; the other three have none.
 */
const side = chooseOne('Escolha o acompanhamento', [
  ['Arroz e feijão'],
  ['Purê de batata'],
  ['Salada da horta'],
  ['Aipim frito', 4],
]);

/**
 * For stews, pasta and the parmegiana. Each option has an amount, so the three dearest come to 5.9
 * + 3.5 + 3 = 12.4.
 */
const extras = chooseUpTo(3, 'Adicionais', [
  ['Queijo parmesão', 3.5],
  ['Ovo frito', 3],
  ['Bacon crocante', 5.9],
  ['Manjericão fresco', 2],
]);

/**
 * Pepper and vinagrete are also dishes under "Acompanhamentos", at 1.5 and 2. Nothing links the
 * two places: here the pepper has no amount, and a new price in one does not change the other.
 */
const sauces = chooseFreely('Molhos à parte', [
  ['Pimenta da casa'],
  ['Alho e azeite'],
  ['Pesto', 4.5],
  ['Vinagrete', 2],
]);

/** The dearer half gives the price. */
const twoFlavours = {
  nome: 'Sabores, até dois',
  escolhaMin: 1,
  escolhaMax: 2,
  tipoCalculo: 'MAIOR_VALOR' as const,
  opcoes: [['Bolonhesa'], ['Quatro queijos', 6], ['Frango com milho', 4], ['Camarão', 18]] satisfies [
    string,
    number?,
  ][],
};

/**
 * The third value is a status, in the same words that dishes use: Palmito is `EM_FALTA` and Trufa
 * negra `INATIVO`, while the other options leave it out. Both keep their place and amount in the
 * list. The limit of five is written three times, as the argument, in the label and in the
 * description of "Monte sua massa", and these must agree. `twoFlavours` above is spelled out as an
 * object because it sets `tipoCalculo`: for Quatro queijos at 6 with Camarão at 18, the higher 18
 * counts, not the sum of 24.
 */
const pastaMix = chooseUpTo(5, 'Ingredientes, até cinco', [
  ['Azeitona preta'],
  ['Brócolis'],
  ['Cebola caramelizada'],
  ['Champignon', 3],
  ['Frango desfiado', 5],
  ['Manjericão'],
  ['Milho'],
  ['Muçarela de búfala', 7],
  ['Palmito', 5, 'EM_FALTA'],
  ['Rúcula'],
  ['Tomate seco', 4],
  ['Trufa negra', 29, 'INATIVO'],
]);

/**
 * Returns a fragment to spread into a dish's options, like `offer`, so a dish that does not use it
 * gets no `cashback` key from here. The number is a percentage, not an amount: 5 on the Carne de
 * panela at 31.9 is about 1.60. Other old prices are typed by hand and have to fit together: the
 * banquet's 90 is 100 less its `percentDesconto` of 10, and the fish moqueca repeats 68.9 in
 * `apartirDeAntigo` and `offer`.
 */
const cashback = (percentage: number) => ({ cashback: { active: true, percentage } });

/** Cantina Dona Nice: home cooking of two families, one from Bahia and one from Italy. */
export const donaNice: Section[] = [
  {
    nome: 'Pratos do dia',
    dishes: [
      dish('Frango ensopado da Nice', 27.9, 'Com batata, cenoura e coentro, do jeito de domingo.', {
        choices: [side, extras, sauces],
        suggests: ['Suco de cajá 400 ml', 'Pudim de leite', 'Farofa de manteiga'],
      }),
      dish('Carne de panela com legumes', 31.9, 'Acém macio, cozido por quatro horas.', {
        choices: [side, extras],
        ...cashback(5),
      }),
      dish('Feijoada completa', 38.9, 'Com couve, farofa, laranja e torresmo.', {
        choices: [side],
        ...offer(45.9),
      }),
      dish('Bufê por quilo', 69.9, 'Monte pelo telefone: mandamos um pouco de cada panela.', {
        isPesavel: true,
        multipleForSaleInGram: 250,
      }),
      dish('Banquete da Nona para quatro', 90, 'Lasanha, frango assado, salada e pão da casa.', {
        percentDesconto: 10,
        ...offer(100),
      }),
    ],
  },
  {
    nome: 'Massas',
    sections: [
      {
        nome: 'Massas frescas',
        sections: [
          {
            nome: 'Molho vermelho',
            dishes: [
              dish('Espaguete à bolonhesa', 32.9, 'Massa da casa e molho de panela.', { choices: [extras] }),
              dish('Nhoque ao sugo', 30.9, 'De batata, feito na quinta e no domingo.', {
                choices: [extras],
                ...offer(35.9),
              }),
              dish('Monte sua massa', 29.9, 'Escolha a massa e até cinco ingredientes.', {
                choices: [chooseOne('Massa', [['Espaguete'], ['Talharim'], ['Pena integral', 2]]), pastaMix],
              }),
            ],
          },
          {
            nome: 'Molho branco',
            dishes: [
              dish('Talharim com camarão', 49.9, 'Molho branco com alho-poró.', { choices: [extras], ...offer(57.9) }),
              dish('Ravióli de abóbora', 36.9, 'Na manteiga com sálvia.', { isSazonal: true, precoAntigo: 42.9 }),
            ],
          },
        ],
      },
      {
        nome: 'Lasanhas',
        dishes: [
          dish('Lasanha de dois sabores', 34.9, 'O sabor mais caro define o preço.', {
            apartirDe: 34.9,
            choices: [twoFlavours],
          }),
          dish('Lasanha de berinjela', 33.9, 'Vegetariana, com ricota. Quatro por dia.', {
            hasFreeDelivery: true,
            controlaEstoque: true,
            qtdEstoque: 4,
          }),
        ],
      },
    ],
  },
  {
    nome: 'Moquecas e peixes',
    dishes: [
      dish('Moqueca de peixe da Nice', 59.9, 'Com arroz, pirão e farofa de dendê.', {
        apartirDe: 59.9,
        apartirDeAntigo: 68.9,
        choices: [chooseOne('Tamanho', [['Individual'], ['Para dois', 45]])],
        ...offer(68.9),
      }),
      dish('Peixe frito com vinagrete', 44.9, 'Vermelho inteiro, limpo e temperado.', { choices: [side] }),
      dish('Risoto de camarão', 54.9, 'Cremoso, com limão-siciliano.', { isSazonal: true, precoAntigo: 64.9 }),
    ],
  },
  {
    nome: 'Carnes e aves',
    dishes: [
      dish('Filé à parmegiana', 46.9, 'Com arroz e batata frita.', { choices: [extras], ...offer(53.9) }),
      dish('Galinha caipira ao molho pardo', 42.9, undefined, { choices: [side], status: 'EM_FALTA' }),
      dish('Costelinha com mel', 44.9, 'Volta ao cardápio em breve.', { choices: [side], status: 'INATIVO' }),
      dish('Frango assado com batatas', 39.9, 'Inteiro, para três pessoas.', {
        isFirstPurchase: true,
        precoAntigo: 52.9,
      }),
    ],
  },
  {
    nome: 'Saladas',
    dishes: [
      dish('Salada da horta', 19.9, 'Folhas, tomate, pepino e cenoura.', { imagem: undefined, choices: [sauces] }),
      dish('Salada caprese', 28.9, 'Tomate, muçarela de búfala e manjericão.', { ...offer(33.9) }),
    ],
  },
  {
    nome: 'Entradas e porções',
    dishes: [
      dish('Caldo verde 300 ml', 11, 'Com couve e linguiça.', {
        choices: [
          chooseUpTo(2, 'Acompanha', [
            ['Torradas', 1.5],
            ['Queijo ralado', 1.5],
            ['Azeite de alho', 1],
          ]),
        ],
        ...cashback(10),
      }),
      dish('Bolinho de feijoada', 3.99, 'A unidade, com couve por dentro.'),
      dish('Bruschetta de tomate', 18.9, 'Três fatias no pão da casa.', { ...offer(22.9) }),
      dish('Tábua de frios da cantina', 30, 'Queijo, salame, azeitonas e pão.'),
      dish('Torta de frango', 30, 'Massa podre e recheio cremoso, para dois.'),
      dish('Pão de alho', 3, 'A unidade, quentinho.'),
    ],
  },
  {
    nome: 'Acompanhamentos',
    dishes: [
      dish('Farofa de manteiga', 2.5, 'Potinho de 100 g.'),
      dish('Vinagrete', 2, 'Potinho de 80 g.'),
      dish('Pimenta da casa', 1.5, 'Arde, mas é boa. 30 ml.'),
      dish('Feijão extra', 3, 'Concha generosa.'),
      dish('Torradas', 1.5, 'Quatro fatias.'),
      dish('Arroz branco', 5.9, 'Porção de 300 g.'),
    ],
  },
  {
    nome: 'Bebidas',
    sections: [
      {
        nome: 'Sucos',
        dishes: [
          dish('Suco de cajá 400 ml', 9.9, 'Polpa da feira, batida na hora.'),
          dish('Suco de laranja 400 ml', 9.5),
          dish('Suco de umbu 400 ml', 9.9, undefined, { isFirstPurchase: true, precoAntigo: 12.9 }),
        ],
      },
      {
        nome: 'Água, café e refrigerante',
        dishes: [
          dish('Água mineral 500 ml', 3),
          dish('Refrigerante de guaraná lata 350 ml', 6.5),
          dish('Cafezinho', 2, 'Coado, 50 ml.'),
        ],
      },
    ],
  },
  {
    nome: 'Sobremesas',
    dishes: [
      dish('Pudim de leite', 9, 'Com furinhos, como deve ser.'),
      dish('Brigadeiro da casa', 2.5),
      dish('Bolinho de chuva', 2.5, 'Três unidades com canela.'),
      dish('Torta de maçã para festa', 49.9, 'Uma por pedido, só esta semana.', { isLimited: true, ...offer(69.9) }),
      dish('Tiramisù', 19.9, 'Café forte e mascarpone.', { ...offer(23.9) }),
    ],
  },
  // Filled in June only.
  { nome: 'Especiais de São João' },
];
