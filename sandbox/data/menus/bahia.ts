/*
 * Menu data for a kitchen of Bahian dishes: sections of dishes built with the helpers from
 * `menu.ts`. The choice groups come first because the list reads them while the module loads, and
 * changing a group here changes it for each dish that names it.
 */
import { chooseOne, chooseUpTo, dish, offer, type Section } from './menu.ts';

/**
 * The individual portion has no amount of its own, so `apartirDe` repeats the dish's price in each
 * moqueca using this group. Change the two together.
 */
const serves = chooseOne('Tamanho', [['Individual'], ['Para dois', 42], ['Para quatro', 98]]);
const heat = chooseOne('Pimenta', [['Sem pimenta'], ['Pouca'], ['Do jeito baiano']]);

/**
 * The banana-da-terra moqueca gives its earlier price twice, as `apartirDeAntigo` and in `offer`,
 * both 49.9; they have to stay equal.
 */
export const bahia: Section[] = [
  {
    nome: 'Moquecas',
    dishes: [
      dish('Moqueca de peixe', 54.9, 'Peixe fresco, dendê, leite de coco, com arroz, pirão e farofa de dendê.', {
        apartirDe: 54.9,
        choices: [serves, heat],
      }),
      dish('Moqueca de camarão', 69.9, 'Camarões médios no dendê, com arroz e pirão.', {
        apartirDe: 69.9,
        choices: [serves, heat],
      }),
      dish('Moqueca mista de peixe e camarão', 64.9, 'O melhor dos dois, para quem não quer escolher.', {
        apartirDe: 64.9,
        choices: [serves, heat],
      }),
      dish('Moqueca de banana-da-terra', 42.9, 'Vegetariana, com palmito e pimentões.', {
        choices: [serves, heat],
        apartirDe: 42.9,
        apartirDeAntigo: 49.9,
        ...offer(49.9),
      }),
    ],
  },
  {
    nome: 'Pratos da terra',
    dishes: [
      dish('Bobó de camarão', 58.9, 'Creme de aipim, camarão e dendê, com arroz branco.', { choices: [heat] }),
      dish('Xinxim de galinha', 44.9, 'Galinha no molho de amendoim, castanha e camarão seco.', { choices: [heat] }),
      dish('Carne de sol com pirão de leite', 49.9, 'Com manteiga de garrafa, aipim e feijão-tropeiro.'),
      dish('Caruru completo', 39.9, 'Caruru, vatapá, feijão-fradinho, arroz e farofa.', { ...offer(45.9) }),
    ],
  },
  {
    nome: 'Petiscos',
    dishes: [
      dish('Acarajé com camarão', 18.9, 'Frito na hora, com vatapá, caruru, salada e camarão seco.', {
        choices: [heat],
      }),
      dish('Abará', 16.9, 'Cozido na folha de bananeira, com os mesmos recheios.', { choices: [heat] }),
      dish('Bolinho de peixe', 24.9, 'Dez unidades com molho de pimenta-de-cheiro.'),
      dish('Caldo de sururu', 15.9, 'Com leite de coco e coentro.', {
        choices: [
          chooseUpTo(2, 'Acompanha', [
            ['Torradas', 2],
            ['Ovo de codorna', 3],
          ]),
        ],
      }),
    ],
  },
];
