/*
 * Menu data for three kinds of shop, exported separately: açaí, ice cream and sweets. The choice
 * groups at the top serve the first two; the sweets have none.
 */
import { chooseFreely, chooseOne, chooseUpTo, dish, offer, type Section } from './menu.ts';

/**
 * Strawberry and kiwi alone have an amount, so four toppings add up to 7 at most. The limit of
 * four is repeated in the description of the 300 ml cup.
 */
const toppings = chooseUpTo(4, 'Acompanhamentos', [
  ['Granola'],
  ['Banana'],
  ['Leite em pó'],
  ['Paçoca'],
  ['Morango', 3.5],
  ['Kiwi', 3.5],
]);
/**
 * One at most, offered with the açaí cups and the barca; the cupuaçu cream takes toppings without
 * it.
 */
const syrup = chooseUpTo(1, 'Cobertura', [['Leite condensado'], ['Mel'], ['Chocolate'], ['Creme de avelã', 4.9]]);
/**
 * For scoops and tubs. The ice lollies write their own lists under the same label, "Sabor", so a
 * flavour added here does not reach them.
 */
const flavours = chooseOne('Sabor', [
  ['Chocolate'],
  ['Coco'],
  ['Creme'],
  ['Mangaba'],
  ['Cajá'],
  ['Flocos'],
  ['Maracujá'],
]);

/**
 * Size is part of the dish here, not a choice: each cup is a dish with its own price.
 */
export const acai: Section[] = [
  {
    nome: 'Açaí no copo',
    dishes: [
      dish('Açaí 300 ml', 16.9, 'Cremoso, com até quatro acompanhamentos.', { choices: [toppings, syrup] }),
      dish('Açaí 500 ml', 22.9, 'O preferido do pós-praia.', { choices: [toppings, syrup] }),
      dish('Açaí 700 ml', 29.9, 'Para dividir, ou não.', { choices: [toppings, syrup], ...offer(34.9) }),
      dish('Barca de açaí', 59.9, 'Um litro de açaí com frutas, para quatro colheres.', { choices: [toppings, syrup] }),
    ],
  },
  {
    nome: 'Vitaminas e cremes',
    dishes: [
      dish('Vitamina de açaí com banana 400 ml', 17.9),
      dish('Creme de cupuaçu 300 ml', 18.9, undefined, { choices: [toppings] }),
      dish('Tapioca de coco com leite condensado', 13.9),
    ],
  },
];

/**
 * A tub takes a single flavour, just as one scoop does, since both use the same group.
 */
export const iceCream: Section[] = [
  {
    nome: 'Sorvetes',
    dishes: [
      dish('Sorvete uma bola', 10.9, 'No copinho ou na casquinha.', { choices: [flavours] }),
      dish('Sorvete pote 500 ml', 32.9, undefined, { choices: [flavours] }),
      dish('Sorvete pote 1,5 litro', 59.9, 'Para o fim de semana inteiro.', { choices: [flavours], ...offer(69.9) }),
      dish('Picolé de fruta', 7.9, undefined, {
        choices: [chooseOne('Sabor', [['Umbu'], ['Coco'], ['Manga'], ['Limão']])],
      }),
      dish('Picolé de leite', 8.9, undefined, {
        choices: [chooseOne('Sabor', [['Coco queimado'], ['Chocolate'], ['Doce de leite']])],
      }),
    ],
  },
  {
    nome: 'Taças',
    dishes: [
      dish('Banana split', 27.9, 'Três bolas, banana, caldas e chantili.', {
        choices: [
          chooseFreely('Adicionais', [
            ['Castanha-de-caju', 4],
            ['Chantili extra', 3],
          ]),
        ],
      }),
      dish('Petit gâteau com sorvete', 25.9, 'Bolinho quente de chocolate e sorvete de creme.'),
    ],
  },
];

/**
 * The box's earlier price is that of twelve single brigadeiros, 12 × 4.9 = 58.8. It is typed by
 * hand, so it has to follow when the single price changes.
 */
export const sweets: Section[] = [
  {
    nome: 'Doces',
    dishes: [
      dish('Brigadeiro gourmet', 4.9, 'Chocolate belga e granulado crocante.'),
      dish('Caixa com 12 brigadeiros', 48.9, 'Sortidos, prontos para presente.', { ...offer(58.8) }),
      dish('Cocada cremosa', 9.9, 'No potinho, com coco fresco.'),
      dish('Quindim', 8.9, 'Com a gema caipira e o brilho de sempre.'),
      dish('Bolo de rolo fatia', 12.9, 'Goiabada em lâminas finas.'),
    ],
  },
  {
    nome: 'Bolos e tortas',
    dishes: [
      dish('Bolo de cenoura com chocolate', 44.9, 'Inteiro, serve 10 fatias.'),
      dish('Torta de limão', 69.9, 'Merengue maçaricado. Serve 8 fatias.'),
      dish('Bolo de aipim com coco', 36.9, 'Molhadinho, receita de família.'),
      dish('Cheesecake de goiaba fatia', 18.9),
    ],
  },
];
