/*
 * Assembles the pizza menu from a few shared choices, sold unchanged at place 3 and through
 * localMenu under PIZZA. Savoury pizzas take all four choices, sweet ones only the size, and the
 * combo just a flavour, its size being fixed by its name.
 */
import { chooseFreely, chooseOne, chooseUpTo, dish, offer, type Section } from './menu.ts';

/**
 * An answer is required, and the small size has no price of its own, which is why the starting
 * price of a savoury pizza equals its base price.
 */
const size = chooseOne('Tamanho', [
  ['Pequena, 4 fatias'],
  ['Média, 6 fatias', 12],
  ['Grande, 8 fatias', 22],
  ['Família, 12 fatias', 34],
]);

/**
 * At most one crust, and none is a valid answer.
 */
const crust = chooseUpTo(1, 'Borda recheada', [
  ['Requeijão cremoso', 9.9],
  ['Cheddar', 9.9],
  ['Chocolate', 11.9],
]);

/**
 * Spread and extended because chooseUpTo sets no tipoCalculo. The const assertion keeps the
 * literal type, which would otherwise widen to string in this unannotated object.
 */
const secondHalf = {
  ...chooseUpTo(1, 'Quer meio a meio?', [
    ['Calabresa'],
    ['Frango com requeijão', 2],
    ['Quatro queijos', 5],
    ['Carne de sol com coalho', 8],
    ['Camarão', 14],
  ]),
  tipoCalculo: 'MAIOR_VALOR' as const,
};

/**
 * Gets -1 as its maximum instead of a count.
 */
const extras = chooseFreely('Adicionais', [
  ['Muçarela extra', 6],
  ['Azeitona preta', 3.5],
  ['Cebola roxa', 2],
  ['Manjericão fresco', 2.5],
]);

/**
 * The savoury pizzas share this very array, so adding to it changes them all.
 */
const choices = [size, secondHalf, crust, extras];

/**
 * Keep apartirDe in step with the price by hand; localMenu then scales both alike, 34.9 to 38.9 at
 * place 26. The portuguesa also sets apartirDeAntigo itself, as offer fills in only precoAntigo.
 */
export const pizza: Section[] = [
  {
    nome: 'Pizzas salgadas',
    dishes: [
      dish('Pizza calabresa', 34.9, 'Molho de tomate, muçarela, calabresa fatiada e cebola roxa.', {
        apartirDe: 34.9,
        choices,
      }),
      dish('Pizza marguerita', 35.9, 'Muçarela, tomate fresco, manjericão e um fio de azeite.', {
        apartirDe: 35.9,
        choices,
      }),
      dish('Pizza de frango com requeijão', 36.9, 'Frango desfiado temperado, milho e requeijão cremoso.', {
        apartirDe: 36.9,
        choices,
      }),
      dish('Pizza quatro queijos', 39.9, 'Muçarela, provolone, parmesão e gorgonzola.', { apartirDe: 39.9, choices }),
      dish('Pizza portuguesa', 37.9, 'Presunto, ovo, cebola, ervilha e azeitona.', {
        choices,
        apartirDe: 37.9,
        apartirDeAntigo: 44.9,
        ...offer(44.9),
      }),
      dish('Pizza de carne de sol com coalho', 42.9, 'Carne de sol desfiada na manteiga de garrafa e queijo coalho.', {
        apartirDe: 42.9,
        choices,
      }),
      dish('Pizza de camarão', 49.9, 'Camarão ao alho, catupiry e cheiro-verde.', { apartirDe: 49.9, choices }),
    ],
  },
  {
    nome: 'Pizzas doces',
    dishes: [
      dish('Pizza de banana com canela', 29.9, 'Banana-da-terra, açúcar, canela e leite condensado.', {
        choices: [size],
      }),
      dish('Pizza de chocolate com morango', 34.9, 'Chocolate ao leite e morangos frescos.', { choices: [size] }),
    ],
  },
  {
    nome: 'Combos',
    dishes: [
      dish('Combo pizza grande e refrigerante 2 litros', 69.9, 'Um sabor tradicional à escolha e a bebida gelada.', {
        choices: [chooseOne('Sabor', [['Calabresa'], ['Marguerita'], ['Frango com requeijão'], ['Portuguesa']])],
        ...offer(82.9),
      }),
    ],
  },
];
