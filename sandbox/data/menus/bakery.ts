/*
 * Menu data for a bakery, in three sections of dishes, with a single choice group written inside
 * the croissant that uses it.
 */
import { chooseOne, dish, offer, type Section } from './menu.ts';

/**
 * Where a dish has options but no description, `undefined` keeps the description's place. The
 * figure in `offer` is above the price: 104.9 beside 89.9 for the breakfast basket.
 */
export const bakery: Section[] = [
  {
    nome: 'Pães',
    dishes: [
      dish('Pão francês com 10 unidades', 9.9, 'Saindo do forno às 6h e às 16h.'),
      dish('Pão delícia com 6 unidades', 16.9, 'Com queijo ralado por cima.'),
      dish('Pão integral de grãos', 18.9, 'Fermentação natural, 500 g.'),
      dish('Croissant de manteiga', 11.9, undefined, {
        choices: [chooseOne('Recheio', [['Sem recheio'], ['Queijo e presunto', 5], ['Chocolate', 4]])],
      }),
    ],
  },
  {
    nome: 'Café da manhã',
    dishes: [
      dish('Cesta de café da manhã para dois', 89.9, 'Pães, frios, frutas, bolo, café e suco.', { ...offer(104.9) }),
      dish('Cuscuz com ovo e queijo coalho', 19.9),
      dish('Café coado 300 ml', 7.9, 'Grãos da Chapada Diamantina.'),
      dish('Misto quente', 13.9, 'No pão de forma artesanal.'),
    ],
  },
  {
    nome: 'Bolos',
    dishes: [
      dish('Bolo de milho', 28.9, 'Fofinho, 600 g.'),
      dish('Bolo de laranja com calda', 27.9, undefined, { ...offer(32.9) }),
      dish('Sonho de creme', 9.9),
    ],
  },
];
