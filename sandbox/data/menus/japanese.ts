/*
 * Holds the Japanese menu, which place 6 sells unchanged and COMIDA_ORIENTAL places sell through
 * localMenu. Only the dish prices are rescaled there: at place 13 the factor is 1.12, so the
 * yakisoba goes from 38.9 to 43.9 while its larger size stays at 22.
 */
import { chooseFreely, chooseOne, chooseUpTo, dish, offer, type Section } from './menu.ts';

/**
 * One object shared by all temakis and sushi dishes, so changing it in place would change each of
 * them. Up to three of the four may be picked, or none.
 */
const sauces = chooseUpTo(3, 'Molhos', [['Shoyu'], ['Tarê'], ['Shoyu light'], ['Gengibre e wasabi', 1.5]]);

/**
 * Offers are spread next to choices because dish takes all extras as one object.
 */
export const japanese: Section[] = [
  {
    nome: 'Temakis',
    dishes: [
      dish('Temaki de salmão completo', 32.9, 'Salmão fresco, cream cheese e cebolinha.', {
        choices: [
          sauces,
          chooseFreely('Adicionais', [
            ['Crispy de alho-poró', 3.5],
            ['Cream cheese extra', 4],
          ]),
        ],
      }),
      dish('Temaki hot de salmão', 34.9, 'Empanado, com tarê e gergelim.', { choices: [sauces] }),
      dish('Temaki de camarão', 36.9, 'Camarão ao alho com cream cheese.', { choices: [sauces] }),
      dish('Temaki skin', 26.9, 'Pele de salmão crocante e tarê.', { choices: [sauces], ...offer(31.9) }),
    ],
  },
  {
    nome: 'Sushis e combinados',
    dishes: [
      dish('Combinado 20 peças', 69.9, 'Uramaki, hossomaki, niguiri e sashimi.', { choices: [sauces] }),
      dish('Combinado 40 peças', 119.9, 'Para dois, com 8 hot rolls.', { choices: [sauces], ...offer(139.9) }),
      dish('Hot roll com 10 unidades', 34.9, 'Salmão e cream cheese, empanado na hora.', { choices: [sauces] }),
      dish('Sashimi de salmão com 12 fatias', 54.9, undefined, { choices: [sauces] }),
    ],
  },
  {
    nome: 'Pratos quentes',
    dishes: [
      dish('Yakisoba de frango', 38.9, 'Macarrão, legumes crocantes e molho da casa.', {
        choices: [chooseOne('Tamanho', [['Individual'], ['Para dois', 22]])],
      }),
      dish('Guioza com 6 unidades', 26.9, 'Recheio de porco, na chapa.'),
    ],
  },
];
