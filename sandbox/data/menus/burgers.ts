/*
 * Menu data for a burger place: burgers, side dishes and a combo. Three choice groups are defined
 * once and combined per dish, so an edit to a group reaches each dish that lists it.
 */
import { chooseFreely, chooseOne, chooseUpTo, dish, offer, type Section } from './menu.ts';

/**
 * For the beef burgers and the combo; the chicken and chickpea burgers leave it out.
 */
const cooking = chooseOne('Ponto da carne', [['Mal passada'], ['Ao ponto'], ['Bem passada']]);
/**
 * No limit is passed here, unlike for the sauces, and each extra has an amount.
 */
const extras = chooseFreely('Turbine seu burger', [
  ['Bacon crocante', 5.9],
  ['Queijo cheddar', 4.5],
  ['Ovo caipira', 3.5],
  ['Cebola caramelizada', 3.9],
  ['Picles da casa', 2.5],
]);
/**
 * At most two, of which only the house pepper has an amount.
 */
const sauces = chooseUpTo(2, 'Molhos', [['Maionese verde'], ['Barbecue'], ['Mostarda e mel'], ['Pimenta da casa', 1]]);

/**
 * The combo at 42.9 undercuts its burger and chips bought apart, 27.9 + 17.9 = 45.8. These are
 * separate figures, so a new price for either dish does not reach the combo.
 */
export const burgers: Section[] = [
  {
    nome: 'Hambúrgueres',
    dishes: [
      dish('Burger clássico', 27.9, 'Pão brioche, 150 g de carne, queijo, alface, tomate e maionese verde.', {
        choices: [cooking, extras, sauces],
      }),
      dish('Burger bacon e cheddar', 33.9, '150 g de carne, cheddar cremoso, bacon e cebola caramelizada.', {
        choices: [cooking, extras, sauces],
      }),
      dish('Burger duplo da casa', 39.9, 'Duas carnes de 120 g, queijo em dobro e picles.', {
        choices: [cooking, extras, sauces],
        ...offer(46.9),
      }),
      dish('Burger de frango crocante', 28.9, 'Sobrecoxa empanada, coleslaw e maionese de limão.', {
        choices: [extras, sauces],
      }),
      dish('Burger de grão-de-bico', 29.9, 'Vegetariano, com rúcula, tomate assado e molho de ervas.', {
        choices: [extras, sauces],
      }),
    ],
  },
  {
    nome: 'Acompanhamentos',
    dishes: [
      dish('Batata frita', 17.9, '300 g, sequinha e com páprica.', {
        choices: [
          chooseUpTo(1, 'Cobertura', [
            ['Cheddar e bacon', 8.9],
            ['Parmesão', 5.9],
          ]),
        ],
      }),
      dish('Anéis de cebola', 18.9, 'Oito unidades com molho barbecue.'),
      dish('Milk-shake de chocolate 400 ml', 18.9, 'Sorvete artesanal e calda quente.'),
    ],
  },
  {
    nome: 'Combos',
    dishes: [
      dish('Combo burger clássico, batata e refrigerante', 42.9, 'O trio que resolve a noite.', {
        choices: [cooking, sauces],
        ...offer(51.9),
      }),
    ],
  },
];
