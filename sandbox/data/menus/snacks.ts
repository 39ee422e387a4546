/*
 * Builds two menu sections, pastéis and other snacks, as plain data: each entry is made by a call
 * to dish() when the module loads. Choice groups and the result of offer() go into the last
 * argument, and an undefined description keeps that argument in its position.
 */
import { chooseOne, chooseUpTo, dish, offer, type Section } from './menu.ts';

/**
 * One group shared by the four savoury pastéis, so a change here reaches them together; the banana
 * one takes no choice of dough.
 */
const dough = chooseOne('Massa', [['Tradicional'], ['Integral', 1.5]]);

export const snacks: Section[] = [
  {
    nome: 'Pastéis',
    dishes: [
      dish('Pastel de carne', 11.9, 'Carne moída temperada, azeitona e ovo.', { choices: [dough] }),
      dish('Pastel de queijo', 10.9, 'Muçarela derretendo.', { choices: [dough] }),
      dish('Pastel de camarão', 16.9, 'Com requeijão cremoso.', { choices: [dough] }),
      dish('Pastel de frango com catupiry', 12.9, undefined, { choices: [dough] }),
      dish('Pastel de banana com canela', 10.9, 'Para a sobremesa.', { ...offer(13.5) }),
    ],
  },
  {
    nome: 'Salgados e lanches',
    dishes: [
      dish('Coxinha de frango', 8.5, 'Massa de batata, frita na hora.'),
      dish('Pão de queijo com 6 unidades', 12.9),
      dish('Cachorro-quente completo', 18.9, 'Duas salsichas, purê, milho e batata palha.', {
        choices: [
          chooseUpTo(5, 'Retirar', [
            ['Sem purê'],
            ['Sem milho'],
            ['Sem batata palha'],
            ['Sem ketchup'],
            ['Sem maionese'],
          ]),
        ],
      }),
      dish('Tapioca de carne de sol', 19.9, 'Com queijo coalho e manteiga de garrafa.'),
      dish('Cento de mini salgados', 79.9, 'Coxinha, bolinha de queijo, risole e quibe.', { ...offer(94.9) }),
    ],
  },
];
