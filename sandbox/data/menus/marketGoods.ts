/*
 * Keeps the goods that the three market menus draw on, as flat lists without categories. The
 * market menus cut some lists by position and alter some products by their exact name, so order
 * and spelling here are part of the contract. Two markets sell at the prices written here, while
 * the corner market's selection goes through localMenu. A product changed here changes in each
 * menu that takes its list.
 */
import { type Dish, dish, offer } from './menu.ts';

/** Fruit and vegetables are weighed: half a kilogram at least, and then in steps of 250 g. */
const byWeight: Partial<Dish> = { isPesavel: true, multipleForSaleInGram: 250, qtMinimumForSaleInGram: 500 };

/**
 * The corner market takes the first nine, up to Feijão-preto, so an insertion above that point
 * pushes one out. Place 17 finds Arroz arbóreo and Lentilha by full name to set their stock; a
 * renamed product would silently miss its change. That place also tops its offers up to 20: its
 * lists mark 17, so the first three unmarked products here costing at least 5 join them, the 6.49
 * rice with an old price of 7.9.
 */
export const riceAndBeans: Dish[] = [
  dish('Arroz branco tipo 1 1 kg', 6.49),
  dish('Arroz branco tipo 1 5 kg', 28.9, undefined, { searchTags: ['MAIS_PEDIDOS'], ...offer(33.9) }),
  dish('Arroz parboilizado 1 kg', 6.99),
  dish('Arroz integral 1 kg', 8.49),
  dish('Arroz arbóreo 500 g', 17.9, 'Para risotos cremosos.'),
  dish('Arroz vermelho 500 g', 14.9, 'Do sertão paraibano.'),
  dish('Arroz de jasmim 500 g', 16.9),
  dish('Feijão-carioca 1 kg', 7.99, undefined, { searchTags: ['MAIS_PEDIDOS'] }),
  dish('Feijão-preto 1 kg', 8.99),
  dish('Feijão-fradinho 500 g', 6.49, 'O do acarajé.'),
  dish('Feijão-verde congelado 500 g', 13.9),
  dish('Lentilha 500 g', 9.9),
  dish('Grão-de-bico 500 g', 10.9, undefined, offer(12.9)),
  dish('Ervilha partida 500 g', 8.9),
  dish('Milho para canjica 500 g', 4.99),
];

/**
 * Seven kinds of pasta come first, then seven sauces and toppings, because one market cuts the
 * list after the seventh. A new pasta at the top would push the instant noodles in among the
 * sauces.
 */
export const pastaAndSauces: Dish[] = [
  dish('Espaguete 500 g', 4.49),
  dish('Espaguete integral 500 g', 6.99),
  dish('Macarrão parafuso 500 g', 4.29, undefined, offer(5.49)),
  dish('Macarrão pena 500 g', 4.49),
  dish('Talharim com ovos 500 g', 7.99),
  dish('Massa para lasanha 500 g', 9.9),
  dish('Macarrão instantâneo de galinha 80 g', 2.49),
  dish('Molho de tomate tradicional 300 g', 2.99),
  dish('Molho de tomate com manjericão 300 g', 3.49),
  dish('Tomate pelado em lata 400 g', 8.9),
  dish('Extrato de tomate 340 g', 5.49),
  dish('Molho pesto 180 g', 22.9),
  dish('Queijo parmesão ralado 50 g', 6.99),
  dish('Molho branco 260 g', 6.49),
];

/**
 * Plain name and price pairs, since none of these needs a description or extras. The first 19 are
 * sold as biscuits and the rest, from Torrada tradicional on, as snacks, so a new biscuit means
 * moving that cut as well.
 */
const biscuits: [string, number][] = [
  ['Biscoito de maisena 350 g', 5.99],
  ['Biscoito cream cracker 350 g', 5.49],
  ['Biscoito água e sal 350 g', 5.49],
  ['Biscoito de polvilho 100 g', 6.49],
  ['Biscoito amanteigado de coco 330 g', 6.99],
  ['Biscoito amanteigado de leite 330 g', 6.99],
  ['Biscoito recheado de chocolate 130 g', 3.29],
  ['Biscoito recheado de morango 130 g', 3.29],
  ['Biscoito recheado de baunilha 130 g', 3.29],
  ['Biscoito recheado de limão 130 g', 3.49],
  ['Biscoito wafer de chocolate 100 g', 3.49],
  ['Biscoito wafer de morango 100 g', 3.49],
  ['Biscoito wafer de avelã 100 g', 4.49],
  ['Biscoito de aveia e mel 170 g', 5.99],
  ['Biscoito integral com gergelim 150 g', 5.79],
  ['Biscoito champanhe 180 g', 7.49],
  ['Rosquinha de coco 300 g', 5.49],
  ['Rosquinha de nata 300 g', 5.49],
  ['Rosquinha de leite condensado 300 g', 5.99],
  ['Torrada tradicional 142 g', 5.29],
  ['Torrada integral 142 g', 5.49],
  ['Torrada com alho 110 g', 6.29],
  ['Salgadinho de milho 140 g', 8.99],
  ['Batata chips original 100 g', 11.9],
  ['Batata chips cebola e salsa 100 g', 11.9],
  ['Banana chips 100 g', 9.9],
  ['Amendoim japonês 150 g', 6.49],
  ['Amendoim torrado salgado 150 g', 6.99],
  ['Castanha-de-caju torrada 100 g', 16.9],
  ['Pipoca de micro-ondas com manteiga 100 g', 3.99],
  ['Barra de cereal com banana 22 g', 2.29],
];
/**
 * The pair is unpacked by hand because passing dish straight to map would hand it the index as the
 * price. Order is kept, which the cut after 19 relies on.
 */
export const biscuitsAndSnacks: Dish[] = biscuits.map(([nome, preco]) => dish(nome, preco));

/**
 * All three markets take this list whole. In the corner market its nine products lose one or two
 * to localMenu, depending on the place number.
 */
export const breakfast: Dish[] = [
  dish('Café torrado e moído 500 g', 19.9, 'Da Chapada Diamantina.', {
    searchTags: ['MAIS_PEDIDOS'],
    ...offer(23.9),
  }),
  dish('Café em cápsulas com 10 unidades', 21.9),
  dish('Chá de camomila com 15 sachês', 5.99),
  dish('Achocolatado em pó 400 g', 8.99),
  dish('Aveia em flocos 170 g', 4.99),
  dish('Flocão de milho 500 g', 2.99, 'Para o cuscuz de todo dia.'),
  dish('Goma para tapioca 1 kg', 8.49),
  dish('Geleia de goiaba 230 g', 12.9),
  dish('Mel de abelha 300 g', 19.9),
];

/**
 * Place 17 marks the extra virgin olive oil as EM_FALTA by its exact name. The change is made on a
 * copy, so the oil keeps its usual state in the other market that sells this list, and its offer
 * still counts towards the 20.
 */
export const oilsAndSpices: Dish[] = [
  dish('Óleo de soja 900 ml', 7.49),
  dish('Azeite extravirgem 500 ml', 39.9, undefined, offer(47.9)),
  dish('Azeite de dendê 200 ml', 9.9),
  dish('Leite de coco 200 ml', 4.99),
  dish('Vinagre de maçã 750 ml', 5.49),
  dish('Sal refinado 1 kg', 2.49),
  dish('Pimenta malagueta em conserva 150 ml', 8.9),
  dish('Colorau 100 g', 3.49),
];

/**
 * One market splits this list by isPesavel: the eight weighed products become fruit and
 * vegetables, the two sold by the piece become greens. A new product without the flag lands among
 * the greens, whatever it is. The watermelon sets the flag alone, because the steps from 500 g do
 * not suit a whole fruit of 6 to 8 kg.
 */
export const fruitAndVegetables: Dish[] = [
  dish('Banana-da-terra', 8.99, 'Vendida por quilo, em porções a partir de 500 g.', byWeight),
  dish('Tomate italiano', 9.99, 'Vendido por quilo.', byWeight),
  dish('Melancia inteira', 3.29, 'Vendida por quilo, de 6 a 8 kg cada uma.', { isPesavel: true }),
  dish('Maracujá azedo', 11.9, 'Vendido por quilo.', { ...byWeight, ...offer(14.9) }),
  dish('Batata-inglesa', 6.99, 'Vendida por quilo.', byWeight),
  dish('Cebola branca', 5.99, 'Vendida por quilo.', byWeight),
  dish('Manga palmer', 8.49, 'Vendida por quilo.', { ...byWeight, ...offer(10.9) }),
  dish('Alface americana unidade', 5.49),
  dish('Coentro maço', 2.99),
  dish('Limão-taiti', 6.49, 'Vendido por quilo.', byWeight),
];

/**
 * Left out of the corner market, so changes here show only at places 17 and 18.
 */
export const breadAndCakes: Dish[] = [
  dish('Pão francês com 6 unidades', 6.49),
  dish('Pão de forma tradicional 500 g', 8.99),
  dish('Pão de forma integral 500 g', 10.9),
  dish('Bolo de fubá 400 g', 14.9),
  dish('Pão de hambúrguer com 4 unidades', 8.49, undefined, offer(9.99)),
  dish('Bisnaguinha 300 g', 8.49),
];

/**
 * The three milks must stay in front: one market cuts after them and sells the rest as yogurts and
 * creams.
 */
export const dairy: Dish[] = [
  dish('Leite integral 1 litro', 5.49, undefined, { searchTags: ['MAIS_PEDIDOS'] }),
  dish('Leite desnatado 1 litro', 5.49),
  dish('Leite sem lactose 1 litro', 6.99),
  dish('Iogurte natural 170 g', 3.99),
  dish('Iogurte de morango 1 litro', 11.9, undefined, offer(14.5)),
  dish('Leite condensado 395 g', 7.49),
  dish('Creme de leite 200 g', 3.79),
];

/**
 * In the corner market these follow the seven dairy products in one section, so localMenu counts
 * them from position 7, and adding a dairy product changes which of these a place drops.
 */
export const cheeseAndColdCuts: Dish[] = [
  dish('Muçarela fatiada 200 g', 12.9, undefined, offer(15.9)),
  dish('Queijo coalho no espeto com 7 unidades', 24.9),
  dish('Requeijão cremoso 200 g', 9.49),
  dish('Presunto cozido 200 g', 9.9),
  dish('Manteiga com sal 200 g', 13.9),
  dish('Margarina 500 g', 8.49),
  dish('Ovos brancos com 20 unidades', 18.9),
  dish('Mortadela defumada 200 g', 8.9),
];

/**
 * Fish has to come last, since one market sells everything after the sixth product as fish. Where
 * a product is both weighed and on offer, the two sets of fields are merged into one object.
 */
export const meat: Dish[] = [
  dish('Contrafilé em bifes', 54.9, 'Vendido por quilo, cortado na hora.', byWeight),
  dish('Acém moído', 34.9, 'Vendido por quilo.', { ...byWeight, ...offer(39.9) }),
  dish('Filé de peito de frango 1 kg', 23.9, undefined, offer(27.9)),
  dish('Coxinha da asa 1 kg', 18.9),
  dish('Charque dianteiro 500 g', 29.9),
  dish('Linguiça calabresa 400 g', 14.9),
  dish('Filé de tilápia 500 g', 32.9),
];

/**
 * Fixed packs, priced each, so none carries the weighing fields.
 */
export const frozen: Dish[] = [
  dish('Pizza congelada de muçarela 440 g', 17.9),
  dish('Lasanha à bolonhesa 600 g', 16.9, undefined, offer(19.9)),
  dish('Polpa de cajá 400 g', 9.9),
  dish('Polpa de graviola 400 g', 10.9),
  dish('Batata pré-frita 1 kg', 18.9),
  dish('Pão de queijo congelado 400 g', 13.9),
  dish('Hambúrguer bovino com 12 unidades', 26.9),
  dish('Sorvete de creme 1,5 litro', 24.9),
];

/**
 * The three sodas lead because one market cuts after them and lists the rest under water and teas.
 */
export const softDrinks: Dish[] = [
  dish('Refrigerante de cola 2 litros', 10.9),
  dish('Refrigerante de guaraná 2 litros', 8.99, undefined, offer(10.49)),
  dish('Refrigerante de limão 2 litros', 7.99),
  dish('Água mineral 1,5 litro', 3.29),
  dish('Água com gás 500 ml', 2.79),
  dish('Água de coco 1 litro', 12.9),
  dish('Chá gelado de pêssego 1,5 litro', 8.99),
];

/**
 * No offers are marked here. Place 17 would add them only if the products before these had not
 * already made up its 20.
 */
export const juices: Dish[] = [
  dish('Suco de uva integral 1,5 litro', 19.9),
  dish('Suco de laranja integral 900 ml', 13.9),
  dish('Néctar de caju 1 litro', 6.49),
  dish('Néctar de goiaba 1 litro', 6.49),
  dish('Suco concentrado de maracujá 500 ml', 9.9),
];

/**
 * The age notice is ordinary description text that dish merely copies, so each alcoholic product
 * has to bring its own. The alcohol-free beer goes without.
 */
export const beerAndWine: Dish[] = [
  dish('Cerveja pilsen 350 ml', 3.79, 'Venda proibida para menores de 18 anos.'),
  dish('Cerveja puro malte 473 ml', 5.49, 'Venda proibida para menores de 18 anos.'),
  dish('Cerveja sem álcool 350 ml', 4.49),
  dish('Vinho branco seco 750 ml', 39.9, 'Venda proibida para menores de 18 anos.'),
  dish('Espumante brut 750 ml', 54.9, 'Venda proibida para menores de 18 anos.', offer(64.9)),
];

/**
 * The corner market joins these with the household list below into one section.
 */
export const cleaning: Dish[] = [
  dish('Detergente neutro 500 ml', 2.49),
  dish('Sabão em pó 1,6 kg', 19.9, undefined, offer(24.9)),
  dish('Amaciante concentrado 1 litro', 14.9),
  dish('Água sanitária 1 litro', 4.29),
  dish('Desinfetante de lavanda 2 litros', 9.9),
  dish('Esponja multiuso com 4 unidades', 5.99),
  dish('Saco de lixo 50 litros com 30 unidades', 12.9),
  dish('Papel-toalha com 2 rolos', 6.99),
];

/**
 * All three markets sell this list whole, as a section of its own.
 */
export const hygiene: Dish[] = [
  dish('Papel higiênico folha dupla com 12 rolos', 18.9, undefined, offer(22.9)),
  dish('Sabonete em barra 85 g', 2.79),
  dish('Xampu hidratante 325 ml', 15.9),
  dish('Condicionador 325 ml', 17.9),
  dish('Creme dental 90 g', 4.49),
  dish('Escova dental macia', 7.9),
  dish('Desodorante aerossol 150 ml', 14.9),
];

/**
 * Only place 18 sells these, at exactly these prices.
 */
export const baby: Dish[] = [
  dish('Fralda tamanho G com 30 unidades', 44.9),
  dish('Lenços umedecidos com 96 unidades', 11.9),
  dish('Papinha de maçã 120 g', 7.49),
  dish('Sabonete líquido infantil 200 ml', 16.9),
];

/**
 * Also only for place 18; general stores get their pet goods from a separate list.
 */
export const pets: Dish[] = [
  dish('Ração para cães 1 kg', 21.9),
  dish('Ração para gatos 1 kg', 24.9),
  dish('Sachê para gatos sabor peixe 85 g', 3.49),
  dish('Tapete higiênico com 30 unidades', 54.9),
];

/**
 * A category of its own at place 18, but appended to the nine staples in the corner market, where
 * its first product sits at position 9.
 */
export const sugarAndFlour: Dish[] = [
  dish('Açúcar cristal 1 kg', 4.49),
  dish('Açúcar demerara 1 kg', 6.99),
  dish('Farinha de trigo 1 kg', 5.49),
  dish('Farinha de mandioca 1 kg', 7.99, 'Fina, de Nazaré.'),
  dish('Fermento em pó 100 g', 3.99),
  dish('Coco ralado 100 g', 6.49),
];

/**
 * Used only by place 18, whose offers are just those marked here, with no topping up.
 */
export const canned: Dish[] = [
  dish('Atum em óleo 170 g', 9.49),
  dish('Sardinha com tomate 125 g', 5.99),
  dish('Milho-verde em lata 170 g', 3.99),
  dish('Azeitona verde sem caroço 150 g', 8.49),
  dish('Palmito de pupunha 300 g', 24.9),
];

/**
 * The offer goes in as the fourth argument, so undefined has to hold the place of the description.
 */
export const chocolates: Dish[] = [
  dish('Chocolate ao leite 90 g', 7.99),
  dish('Chocolate 70% cacau do sul da Bahia 80 g', 18.9),
  dish('Bombons sortidos 250 g', 14.9, undefined, offer(17.9)),
  dish('Bala de goma 90 g', 4.99),
  dish('Goiabada 300 g', 6.49),
];

/**
 * For the corner market only. The shops have an export of the same name made of sections, not
 * products, so the two cannot be swapped.
 */
export const household: Dish[] = [
  dish('Vela branca com 8 unidades', 6.9),
  dish('Fósforo com 10 caixas', 4.99),
  dish('Papel-alumínio 7,5 metros', 6.49),
  dish('Filtro de café com 30 unidades', 4.79),
  dish('Copo descartável com 100 unidades', 8.49),
];

/**
 * Shown above the other categories at place 18; that flag sits on the market's section, not on
 * these products.
 */
export const regional: Dish[] = [
  dish('Beiju de coco 200 g', 8.9, 'Feito em Maragogipe.'),
  dish('Manteiga de garrafa 250 ml', 19.9),
  dish('Rapadura 500 g', 9.9),
  dish('Camarão seco 200 g', 27.9),
  dish('Castanha de licuri 150 g', 15.9),
];

/**
 * The second list that place 18 raises above its categories, again through the section.
 */
export const wellness: Dish[] = [
  dish('Chia 200 g', 11.9),
  dish('Pasta de amendoim integral 500 g', 22.9),
  dish('Leite de amêndoas 1 litro', 16.9),
  dish('Quinoa em grãos 250 g', 17.9),
];
