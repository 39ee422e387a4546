/*
 * Defines complete menus for six kinds of shop, each picked by menuOf through a category. Only the
 * greengrocer's also belongs to a numbered place, 13, which sells it unchanged; otherwise
 * localMenu adapts prices and selection first. No drinks are appended to these, unlike the
 * restaurant menus.
 */
import { chooseOne, dish, offer, type Section } from './menu.ts';

/**
 * Allows 500 g, 750 g, 1 kg and so on. The market goods have their own private copy of these
 * values, so a change to the steps must be made in both.
 */
const byWeight = { isPesavel: true, multipleForSaleInGram: 250, qtMinimumForSaleInGram: 500 } as const;

/**
 * Prices under 10 are not scaled, so everything in the first two sections costs the same at each
 * place. Only the basket moves, from 59.9 to 67.9 at place 20. Products sold by the piece, bunch
 * or pack leave out the weighing fields.
 */
export const greengrocer: Section[] = [
  {
    nome: 'Frutas',
    dishes: [
      dish('Banana-prata', 7.99, 'Vendida por quilo.', byWeight),
      dish('Manga-espada', 8.49, 'Vendida por quilo.', byWeight),
      dish('Mamão formosa', 6.99, 'Vendido por quilo.', { ...byWeight, ...offer(8.99) }),
      dish('Abacaxi-pérola unidade', 8.9),
      dish('Melancia em pedaços', 4.49, 'Vendida por quilo.', byWeight),
      dish('Coco verde unidade', 5.9),
    ],
  },
  {
    nome: 'Verduras e legumes',
    dishes: [
      dish('Alface crespa orgânica', 4.9, 'O pé, colhido no dia.'),
      dish('Tomate', 9.49, 'Vendido por quilo.', byWeight),
      dish('Cebola', 6.49, 'Vendida por quilo.', byWeight),
      dish('Coentro e cebolinha', 3.5, 'Maço misto.'),
      dish('Aipim descascado 1 kg', 9.9, undefined, { ...offer(11.9) }),
      dish('Quiabo 500 g', 7.9),
    ],
  },
  { nome: 'Cestas', dishes: [dish('Cesta da feira', 59.9, 'Doze itens da estação, para uma semana.')] },
];

/**
 * Weighed cuts share one set of fields, and the sausage, sold as a 600 g pack, goes without. The
 * barbecue section has two products and so is never thinned, but its charcoal is rescaled while
 * the salt at 4.9 is not.
 */
export const butcher: Section[] = [
  {
    nome: 'Carnes',
    dishes: [
      dish('Alcatra em bifes', 52.9, 'Vendida por quilo.', byWeight),
      dish('Patinho moído', 42.9, 'Moído na hora.', byWeight),
      dish('Picanha inteira', 84.9, 'Peças de 1 a 1,3 kg.', byWeight),
      dish('Carne de sol', 59.9, 'De coxão mole, pouco sal.', { ...byWeight, ...offer(67.9) }),
    ],
  },
  {
    nome: 'Aves e suínos',
    dishes: [
      dish('Peito de frango sem osso', 24.9, 'Vendido por quilo.', byWeight),
      dish('Coxa e sobrecoxa', 15.9, 'Vendida por quilo.', byWeight),
      dish('Costelinha suína', 32.9, 'Vendida por quilo.', byWeight),
      dish('Linguiça caseira 600 g', 24.9),
    ],
  },
  { nome: 'Para a brasa', dishes: [dish('Carvão vegetal 4 kg', 24.9), dish('Sal grosso 1 kg', 4.9)] },
];

/**
 * Each section has four products, and localMenu counts positions afresh in each, so a place loses
 * the same position from both: place 25 drops the coalho cheese and the cooked ham, place 26
 * nothing.
 */
export const deli: Section[] = [
  {
    nome: 'Queijos',
    dishes: [
      dish('Queijo coalho 400 g', 27.9, 'Do sertão, para assar ou grelhar.'),
      dish('Queijo minas frescal 500 g', 24.9),
      dish('Parmesão curado 200 g', 29.9, undefined, { ...offer(36.9) }),
      dish('Requeijão de corte 400 g', 26.9),
    ],
  },
  {
    nome: 'Frios',
    dishes: [
      dish('Presunto cozido fatiado 200 g', 11.9),
      dish('Salame italiano fatiado 100 g', 14.9),
      dish('Peito de peru fatiado 200 g', 15.9),
      dish('Tábua de frios para quatro', 89.9, 'Três queijos, dois frios, azeitonas e torradas.', { ...offer(99.9) }),
    ],
  },
];

/**
 * The first two sections are too short to be thinned. The five alcohol-free products always lose
 * exactly one, because five positions in a row hit each remainder of 5 once. Each alcoholic
 * product states the age limit in its own description, as nothing adds it later.
 */
export const beverages: Section[] = [
  {
    nome: 'Cervejas',
    dishes: [
      dish('Cerveja pilsen lata 350 ml', 4.49, 'Gelada. Venda proibida para menores de 18 anos.'),
      dish('Cerveja puro malte com 12 latas', 52.9, 'Venda proibida para menores de 18 anos.', { ...offer(59.9) }),
      dish('Cerveja artesanal de umbu 500 ml', 21.9, 'Venda proibida para menores de 18 anos.'),
    ],
  },
  {
    nome: 'Vinhos e destilados',
    dishes: [
      dish('Vinho tinto do Vale do São Francisco 750 ml', 49.9, 'Venda proibida para menores de 18 anos.'),
      dish('Cachaça envelhecida 700 ml', 64.9, 'Do Recôncavo. Venda proibida para menores de 18 anos.'),
    ],
  },
  {
    nome: 'Sem álcool',
    dishes: [
      dish('Refrigerante de guaraná 2 litros', 9.9),
      dish('Água tônica lata 350 ml', 4.9),
      dish('Suco de uva integral 1 litro', 18.9, undefined, { ...offer(22.9) }),
      dish('Gelo em cubos 5 kg', 12.9),
      dish('Energético lata 250 ml', 9.9),
    ],
  },
];

/**
 * Both sections stay below four products, so each place keeps the full range. Cylinder and water
 * jug require an answer about the empty container, and only buying one has a price. That price is
 * not scaled: at place 20 the gas rises from 124.9 to 139.9, the new cylinder stays at 210.
 */
export const gasAndWater: Section[] = [
  {
    nome: 'Gás',
    dishes: [
      dish('Botijão de gás 13 kg', 124.9, 'Troca do vasilhame, com instalação.', {
        choices: [chooseOne('Vasilhame', [['Tenho para trocar'], ['Preciso comprar', 210]])],
      }),
      dish('Regulador de gás com mangueira', 49.9),
    ],
  },
  {
    nome: 'Água',
    dishes: [
      dish('Galão de água mineral 20 litros', 15.9, undefined, {
        choices: [chooseOne('Galão', [['Tenho para trocar'], ['Preciso comprar', 28]])],
      }),
      dish('Água mineral 1,5 litro com 6 unidades', 21.9, undefined, { ...offer(25.9) }),
      dish('Água com gás 500 ml com 12 unidades', 28.9),
    ],
  },
];

/**
 * Serves places under VARIEDADES. Home and pet goods can each lose one product to localMenu, while
 * the three gifts always remain. Extras built from offer are spread into a fresh object, which
 * leaves room for further fields.
 */
export const household: Section[] = [
  {
    nome: 'Casa',
    dishes: [
      dish('Lâmpada LED 9 W', 9.9),
      dish('Pilhas AA com 4 unidades', 19.9),
      dish('Extensão elétrica 3 metros', 27.9),
      dish('Varal de chão', 84.9, undefined, { ...offer(99.9) }),
    ],
  },
  {
    nome: 'Pets',
    dishes: [
      dish('Ração para cães adultos 3 kg', 59.9),
      dish('Ração para gatos 1 kg', 27.9),
      dish('Areia higiênica 4 kg', 16.9),
      dish('Bifinho sabor carne 60 g', 7.9, undefined, { ...offer(9.9) }),
    ],
  },
  {
    nome: 'Presentes',
    dishes: [
      dish('Buquê de flores do campo', 89.9, 'Montado no dia, com cartão.'),
      dish('Vela aromática de capim-limão', 34.9),
      dish('Balões coloridos com 50 unidades', 18.9),
    ],
  },
];
