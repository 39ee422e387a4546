import * as goods from './marketGoods.ts';
import type { Dish, Section } from './menu.ts';

/** The same goods, some of them in another state than elsewhere. */
const except = (dishes: Dish[], changes: Record<string, Partial<Dish>>): Dish[] =>
  dishes.map((one) => ({ ...one, ...changes[one.nome] }));

/** Layout A: sections, some with sub-categories. */
export const mareCheia: Section[] = [
  {
    nome: 'Mercearia',
    sections: [
      {
        nome: 'Arroz e feijão',
        dishes: except(goods.riceAndBeans, {
          'Arroz arbóreo 500 g': { controlaEstoque: true, qtdEstoque: 3 },
          'Lentilha 500 g': { controlaEstoque: true, qtdEstoque: -1 },
        }),
      },
      { nome: 'Massas e molhos', dishes: goods.pastaAndSauces },
      { nome: 'Biscoitos e petiscos', dishes: goods.biscuitsAndSnacks },
      { nome: 'Importados', dishes: [] },
      { nome: 'Café da manhã', dishes: goods.breakfast },
      {
        nome: 'Óleos e temperos',
        dishes: except(goods.oilsAndSpices, { 'Azeite extravirgem 500 ml': { status: 'EM_FALTA' } }),
      },
    ],
  },
  { nome: 'Hortifrúti', dishes: goods.fruitAndVegetables },
  { nome: 'Padaria', dishes: goods.breadAndCakes },
  { nome: 'Leites e iogurtes', dishes: goods.dairy },
  { nome: 'Frios e ovos', dishes: goods.cheeseAndColdCuts },
  { nome: 'Carnes e peixes', dishes: goods.meat },
  { nome: 'Congelados', dishes: goods.frozen },
  {
    nome: 'Bebidas',
    sections: [
      { nome: 'Refrigerantes e água', dishes: goods.softDrinks },
      { nome: 'Sucos', dishes: goods.juices },
      { nome: 'Cervejas e vinhos', dishes: goods.beerAndWine },
    ],
  },
  { nome: 'Limpeza', dishes: goods.cleaning },
  { nome: 'Higiene', dishes: goods.hygiene },
];

/** Layout B: a grid of categories, and a few that stand above it. */
export const largoDaFeira: Section[] = [
  { nome: 'Sabores da Bahia', isExclusive: true, dishes: goods.regional },
  { nome: 'Vida leve', isExclusive: true, dishes: goods.wellness },
  { nome: 'Arroz e feijão', dishes: goods.riceAndBeans },
  { nome: 'Massas', dishes: goods.pastaAndSauces.slice(0, 7) },
  { nome: 'Molhos', dishes: goods.pastaAndSauces.slice(7) },
  { nome: 'Óleos e temperos', dishes: goods.oilsAndSpices },
  { nome: 'Açúcar e farinhas', dishes: goods.sugarAndFlour },
  { nome: 'Enlatados', dishes: goods.canned },
  { nome: 'Biscoitos', dishes: goods.biscuitsAndSnacks.slice(0, 19) },
  { nome: 'Petiscos', dishes: goods.biscuitsAndSnacks.slice(19) },
  { nome: 'Chocolates e doces', dishes: goods.chocolates },
  { nome: 'Café da manhã', dishes: goods.breakfast },
  {
    nome: 'Hortifrúti',
    sections: [
      { nome: 'Frutas e legumes', dishes: goods.fruitAndVegetables.filter((one) => one.isPesavel) },
      { nome: 'Verduras', dishes: goods.fruitAndVegetables.filter((one) => !one.isPesavel) },
    ],
  },
  { nome: 'Padaria', dishes: goods.breadAndCakes },
  { nome: 'Leites', dishes: goods.dairy.slice(0, 3) },
  { nome: 'Iogurtes e cremes', dishes: goods.dairy.slice(3) },
  { nome: 'Frios e ovos', dishes: goods.cheeseAndColdCuts },
  { nome: 'Carnes', dishes: goods.meat.slice(0, 6) },
  { nome: 'Peixes', dishes: goods.meat.slice(6) },
  { nome: 'Congelados', dishes: goods.frozen },
  { nome: 'Refrigerantes', dishes: goods.softDrinks.slice(0, 3) },
  { nome: 'Água e chás', dishes: goods.softDrinks.slice(3) },
  { nome: 'Sucos', dishes: goods.juices },
  { nome: 'Cervejas e vinhos', dishes: goods.beerAndWine },
  { nome: 'Limpeza', dishes: goods.cleaning },
  { nome: 'Higiene', dishes: goods.hygiene },
  { nome: 'Bebê', dishes: goods.baby },
  { nome: 'Pets', dishes: goods.pets },
];

/** A corner shop's choice of the same goods. */
export const cornerMarket: Section[] = [
  { nome: 'Mercearia', dishes: [...goods.riceAndBeans.slice(0, 9), ...goods.sugarAndFlour] },
  { nome: 'Café da manhã', dishes: goods.breakfast },
  { nome: 'Bebidas', dishes: [...goods.softDrinks, ...goods.juices] },
  { nome: 'Leites e frios', dishes: [...goods.dairy, ...goods.cheeseAndColdCuts] },
  { nome: 'Limpeza e casa', dishes: [...goods.cleaning, ...goods.household] },
  { nome: 'Higiene', dishes: goods.hygiene },
];
