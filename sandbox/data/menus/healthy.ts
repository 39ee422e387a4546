/*
 * Builds the two shared sections for places listed under NATURAIS; menuOf adds the drinks and
 * passes them through localMenu, which rescales the dish prices and may drop a dish from each
 * section.
 */
import { chooseOne, chooseUpTo, dish, offer, type Section } from './menu.ts';

/**
 * Exactly one answer is required, and only Tahine carries a price. localMenu leaves option prices
 * alone, so its 2.5 is the same at each place.
 */
const dressing = chooseOne('Molho', [['Mostarda e mel'], ['Iogurte e hortelã'], ['Azeite e limão'], ['Tahine', 2.5]]);

/**
 * With four dishes, a section is just long enough for localMenu to thin it: place 20 loses the
 * first dish of both, place 21 loses none.
 */
export const healthy: Section[] = [
  {
    nome: 'Saladas e bowls',
    dishes: [
      dish('Salada com frango grelhado', 32.9, 'Folhas, tomate-cereja, cenoura, croutons e parmesão.', {
        choices: [dressing],
      }),
      dish('Bowl de salmão', 46.9, 'Arroz integral, salmão, abacate, manga e edamame.', { choices: [dressing] }),
      dish('Bowl vegano de grão-de-bico', 31.9, 'Quinoa, legumes assados e homus.', {
        choices: [dressing],
        ...offer(37.9),
      }),
      dish('Monte sua salada', 27.9, 'Escolha até seis ingredientes.', {
        choices: [
          chooseUpTo(6, 'Ingredientes', [
            ['Alface-americana'],
            ['Rúcula'],
            ['Tomate'],
            ['Beterraba'],
            ['Milho'],
            ['Ovo', 2],
            ['Frango desfiado', 6],
            ['Atum', 7.5],
          ]),
          dressing,
        ],
      }),
    ],
  },
  {
    nome: 'Empório natural',
    dishes: [
      dish('Granola artesanal 500 g', 28.9, 'Com castanhas e sem açúcar refinado.'),
      dish('Mix de castanhas 200 g', 24.9),
      dish('Suco verde 400 ml', 13.9, 'Couve, maçã, gengibre e limão.'),
      dish('Pão de queijo de mandioca sem lactose', 15.9, 'Seis unidades.'),
    ],
  },
];
