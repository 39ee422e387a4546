/*
 * Menu data for a grill, with two choice groups shared by the meats and defined before the list
 * that reads them.
 */
import { chooseOne, chooseUpTo, dish, offer, type Section } from './menu.ts';

/**
 * Goes with picanha and maminha alone; the other meats are sold without a choice of doneness.
 */
const cooking = chooseOne('Ponto da carne', [['Mal passada'], ['Ao ponto'], ['Bem passada']]);
/**
 * Three may be picked from five, and two of those carry an amount.
 */
const sides = chooseUpTo(3, 'Acompanhamentos', [
  ['Farofa de ovo'],
  ['Vinagrete'],
  ['Arroz de alho'],
  ['Pão de alho', 6.9],
  ['Queijo coalho na brasa', 8.9],
]);

/**
 * In the chicken's options, `offer` is spread beside `choices`, adding its fields to the same
 * object.
 */
export const barbecue: Section[] = [
  {
    nome: 'Churrasco',
    dishes: [
      dish('Picanha na brasa 400 g', 89.9, 'Fatiada, com sal grosso.', { choices: [cooking, sides] }),
      dish('Maminha na brasa 400 g', 64.9, 'Macia e suculenta.', { choices: [cooking, sides] }),
      dish('Costela bovina assada 12 horas', 74.9, 'Desmanchando, para duas pessoas.', { choices: [sides] }),
      dish('Frango assado inteiro', 46.9, 'Com batatas assadas e farofa.', { choices: [sides], ...offer(54.9) }),
      dish('Linguiça toscana 500 g', 36.9, 'Feita na casa.', { choices: [sides] }),
      dish('Espetinho misto', 13.9, 'Carne, frango e queijo coalho.'),
    ],
  },
  {
    nome: 'Acompanhamentos',
    dishes: [
      dish('Pão de alho com 5 unidades', 22.9),
      dish('Salada de batata', 16.9, 'Com maionese da casa e cheiro-verde.'),
      dish('Aipim frito', 19.9, 'Porção de 400 g com manteiga de garrafa.'),
    ],
  },
];
