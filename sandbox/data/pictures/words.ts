/*
 * Finds a picture for a free-text name by looking for known Portuguese words in it. The table is
 * written by picture, which is easy to edit, and is turned round once on loading into a map from
 * phrase to code. A lookup then walks through the name from left to right and tries the longer
 * phrases first at each word. Phrases and names both go through plainText, so that they meet in
 * the same form. Matching is by whole words, which is why plurals have entries of their own.
 */
import { plainText } from '../../server/text.ts';

/**
 * Which rendered picture stands for a thing, by the words that name it. The one that stands first in the name wins, then
 * the longest phrase: a "pizza de queijo" is a pizza, a "pão de queijo" is no bread.
 */
const PICTURES: Record<string, string> = {
  // Meals
  '1f355': 'pizza, calzone, esfiha, sfiha, pizzas',
  '1f354': 'hamburguer, burger, x burger, x salada, x bacon, x tudo, smash, cheeseburger, hamburgueres',
  '1f35f': 'batata frita, batatas fritas, fritas, porcao',
  '1f32d': 'cachorro quente, hot dog, linguica',
  '1f96a': 'sanduiche, misto quente, misto, bauru, club',
  '1f32e': 'taco, tacos, nachos',
  '1f32f': 'burrito, wrap, crepe, beiju, tapioca, beirute',
  '1f959': 'kebab, falafel, shawarma, arabe, pita',
  '1f9c6': 'bolinho, acaraje, croquete, kibe, quibe, bolinhos, abara, entradas, petiscos',
  '1f95f': 'pastel, pastelaria, gyoza, guioza, pasteis, ravioli, empanada',
  '1f357': 'coxinha, frango frito, coxa, asa de frango, frango, galeto, sobrecoxa, frangos, aves',
  '1f356': 'costela, churrasco, churrascaria, espeto, espetinho, pernil, costelinha',
  '1f969':
    'picanha, bife, carne, contra file, alcatra, maminha, fraldinha, acougue, acem, patinho, file mignon, carnes, moida, contrafile, charque, brasa',
  '1f953': 'bacon, presunto, mortadela, peito de peru, salame, frios, embutidos',
  '1f371': 'marmita, marmitas, quentinha, bento, executivo, prato feito, pf',
  '1f35b': 'strogonoff, estrogonofe, feijoada, feijao tropeiro, baiao, escondidinho, curry, bobo',
  '1f35a': 'arroz, arroz branco, arroz integral, risoto',
  '1f372':
    'moqueca, caldeirada, ensopado, caldo, sopa, canja, vatapa, caruru, dobradinha, sarapatel, mocoto, moquecas, xinxim, sabores da bahia',
  '1f958': 'paella, galinhada, frutos do mar, parmegiana, panela, cozido',
  '1f35d': 'espaguete, macarrao, massa, talharim, nhoque, lasanha, cantina, fettuccine, penne, massas, lasanhas',
  '1f35c': 'lamen, ramen, yakisoba, macarrao instantaneo, udon',
  '1f363': 'sushi, sashimi, niguiri, combinado, japones, oriental, sushis',
  '1f359': 'temaki, oniguiri, hot roll, temakeria, temakis',
  '1f364': 'camarao empanado, tempura',
  '1f990': 'camarao, camaroes',
  '1f99e': 'lagosta',
  '1f980': 'caranguejo, siri, casquinha',
  '1f991': 'lula, polvo',
  '1f9aa': 'ostra, marisco, lambreta, sururu',
  '1f41f': 'peixe, tilapia, atum, sardinha, bacalhau, salmao, pescada, peixaria, peixes',
  '1f957': 'salada, saladas, poke, bowl, verde, natural, vegano, vegetariano, vinagrete, vida leve',
  '1f963': 'granola, mingau, cuscuz, cereal, aveia, farofa, farinha',
  '1f96e': 'torta salgada, quiche, empada, empadao, torta de frango',
  // Bread, breakfast, cheese
  '1f35e': 'pao de forma, pao, bisnaguinha, padaria, pao integral, torrada, torradas, paes',
  '1f956': 'baguete, pao frances, cacetinho',
  '1f950': 'croissant, folhado, salgado, salgados, enroladinho',
  '1f96f': 'bagel, rosca',
  '1f968': 'pretzel, biscoito de polvilho, snack, salgadinho',
  '1f95e': 'panqueca, panquecas',
  '1f9c7': 'waffle',
  '1f9c0': 'queijo, mussarela, mucarela, requeijao, coalho, queijos, parmesao, pao de queijo, catupiry, ricota',
  '1f9c8': 'manteiga, margarina',
  '1f95a': 'ovo, ovos',
  '1f373': 'omelete, ovos mexidos, cafe da manha',
  '1f95b': 'leite, iogurte, vitamina, leite em po, bebida lactea, coalhada, vitaminas, leites, iogurtes',
  '1f36f': 'mel, melaco, rapadura',
  // Sweets and ice
  '1f370': 'torta, torta doce, cheesecake, fatia, torta holandesa, sobremesas, tiramisu',
  '1f382': 'bolo, bolo de aniversario, bolos, confeitaria',
  '1f9c1': 'cupcake, muffin, bolinho doce, bolo de pote',
  '1f967': 'torta de maca, torta de limao',
  '1f36b': 'chocolate, barra, bombom, ovo de pascoa, achocolatado, cacau, nescau, bombons',
  '1f36a': 'biscoito, cookie, bolacha, biscoitos, wafer, cookies',
  '1f369': 'donut, sonho, rosquinha, donuts',
  '1f36e': 'pudim, flan, quindim, gelatina',
  '1f36c':
    'bala, doce, brigadeiro, beijinho, doces, doceria, docinho, docinhos, pacoca, cocada, goiabada, balas, brigadeiros',
  '1f36d': 'pirulito, chiclete',
  '1f366': 'casquinha de sorvete, milk shake, soft, sundae, milkshake',
  '1f368': 'sorvete, sorvetes, sorveteria, gelato, taca, pote de sorvete, tacas',
  '1f367': 'raspadinha, acai, cupuacu, frozen',
  '1f361': 'picole, geladinho, paleta',
  '1f37f': 'pipoca, pipocas',
  // Drinks
  '1f964': 'refrigerante, coca, guarana, refri, cola, soda, tonica, refrigerantes, fanta, energetico, isotonico, copo',
  '1f9c3': 'suco, suco de caixa, nectar, polpa, sucos, refresco, suco de laranja',
  '1f9cb': 'cha gelado, mate, bubble tea',
  '1f375': 'cha, cha verde, camomila, erva, boldo',
  '2615': 'cafe, cappuccino, expresso, cafeteria, cafes, cafe moido, cafezinho',
  '1f965': 'coco, agua de coco, leite de coco',
  '1f37a': 'cerveja, chopp, long neck, cervejas, lata',
  '1f37b': 'bebidas, deposito de bebidas, engradado, distribuidora, fardo',
  '1f377': 'vinho, vinhos, adega, tinto',
  '1f37e': 'espumante, champanhe',
  '1f379': 'drink, caipirinha, batida, coquetel, caipiroska, drinks',
  '1f378': 'gin, martini',
  '1f943': 'whisky, cachaca, rum, licor, vodka, destilado',
  '1f9ca': 'gelo, saco de gelo, congelados',
  '1f4a7': 'agua, agua mineral, galao, garrafao, agua com gas, agua sem gas, agua e gas',
  '1f525': 'gas, botijao, carvao, gas de cozinha, fosforo',
  // Fruit, vegetables, pantry
  '1f34c': 'banana, bananas, banana prata',
  '1f34e': 'maca, macas, fruta, frutas',
  '1f34f': 'maca verde',
  '1f350': 'pera',
  '1f34a': 'laranja, tangerina, mexerica, bergamota',
  '1f34b': 'limao, limoes',
  '1f349': 'melancia',
  '1f348': 'melao',
  '1f347': 'uva, uvas',
  '1f353': 'morango, morangos, geleia',
  '1fad0': 'mirtilo, jabuticaba, amora',
  '1f352': 'cereja, acerola, pitanga',
  '1f351': 'pessego, nectarina, caja, umbu',
  '1f96d': 'manga, mamao, papaia',
  '1f34d': 'abacaxi',
  '1f95d': 'kiwi, maracuja, goiaba',
  '1f951': 'abacate',
  '1f345': 'tomate, tomates, extrato de tomate, molho de tomate, ketchup',
  '1f955': 'cenoura',
  '1f954': 'batata, batatas, batata inglesa, pure',
  '1f360': 'batata doce, aipim, mandioca, macaxeira, inhame',
  '1f9c5': 'cebola',
  '1f9c4': 'alho, tempero, temperos',
  '1f966': 'brocolis, couve flor',
  '1f96c': 'alface, couve, repolho, rucula, hortifruti, verduras, verdura, espinafre, hortalicas',
  '1f33f': 'coentro, salsa, cheiro verde, hortela, manjericao, cebolinha, ervas',
  '1f952': 'pepino, abobrinha, chuchu, picles',
  '1fad1': 'pimentao',
  '1f336-fe0f': 'pimenta, molho de pimenta, colorau',
  '1f346': 'berinjela',
  '1f383': 'abobora, jerimum',
  '1f33d': 'milho, milho verde, pamonha, fuba, sao joao',
  '1fadb': 'ervilha, vagem, quiabo',
  '1fad8': 'feijao, feijao carioca, feijao preto, grao de bico, lentilha',
  '1f344': 'cogumelo, champignon, shimeji',
  '1f95c': 'amendoim, castanha, pacoquinha, castanhas, amendoas',
  '1f330': 'castanha de caju, nozes',
  '1f9c2': 'sal, acucar, adocante, sal grosso',
  '1fad2': 'azeitona, azeite, azeitonas',
  '1fad9': 'conserva, maionese, palmito, oleo, mostarda, vinagre, dende, molho, pote, compota, molhos',
  '1f96b':
    'enlatado, atum em lata, sardinha em lata, lata de milho, creme de leite, leite condensado, seleta, enlatados',
  '1f33e': 'trigo, farinha de trigo, naturais, graos, integral, chia, fermento',
  // Cleaning, care, health, pets
  '1f9fc': 'sabonete, sabao, sabao em barra, higiene',
  '1f9f4':
    'shampoo, condicionador, detergente, amaciante, hidratante, protetor solar, creme, desinfetante, agua sanitaria, alcool, desodorante, perfume, repelente',
  '1f9fd': 'esponja, bucha, pano, multiuso',
  '1f9f9': 'vassoura, limpeza, rodo, saco de lixo, casa',
  '1f9fa': 'sabao em po, lava roupas, lavanderia, varal',
  '1faa3': 'balde',
  '1f9fb': 'papel higienico, papel toalha, guardanapo, lenco, lencos, papel aluminio',
  '1faa5': 'escova de dente, creme dental, pasta de dente, fio dental, escova dental',
  '1fa92': 'barbeador, lamina, aparelho de barbear',
  '1f48a':
    'remedio, comprimido, farmacia, dipirona, paracetamol, vitamina c, ibuprofeno, medicamentos, antialergico, medicamento, capsula, capsulas, antiacido, soro, xarope, pomada, cuidados',
  '1fa79': 'curativo, band aid, gaze, esparadrapo, curativos',
  '1f321-fe0f': 'termometro',
  '1f489': 'seringa, insulina',
  '1fa7a': 'pressao, aparelho de pressao',
  '1f37c': 'mamadeira, bebe, fralda, papinha, fraldas, formula infantil',
  '1f415': 'racao, racao para caes, pet, petshop, cachorro, pets, tapete higienico',
  '1f408': 'racao para gatos, gato, areia sanitaria, areia higienica',
  '1f9b4': 'petisco, osso',
  '1f490': 'flores, buque, floricultura, rosas',
  '1fab4': 'planta, vaso',
  '1f56f-fe0f': 'vela, velas',
  '1f50b': 'pilha, pilhas, bateria',
  '1f4a1': 'lampada, extensao',
  '1f9f8': 'brinquedo, pelucia',
  '1f381': 'presente, presentes, variedades, cesta, kits, cestas',
  '1f6d2': 'mercado, supermercado, mercearia, emporio, mercadinho, compras, importados',
  // The app's own
  '2b50': 'retrospectiva, destaques, favoritos do ano, estrela',
  '1f3ab': 'cupom, cupons, bilhete',
  '1f340': 'sorteio, sorte, trevo',
  '1f6b2': 'bicicleta',
  '1f4b0': 'cashback, dinheiro de volta, economia',
  '1f4b3': 'cartao, pagamento, pague pelo app',
  '1f6f5': 'entrega, entrega gratis, frete gratis, motoboy, scooter',
  '1f4c5': 'agendada, entrega agendada, calendario, agendamento',
  '1f37d-fe0f':
    'restaurante, restaurantes, almoco, jantar, refeicao, comida, regional, caseira, pratos, bufe, banquete, acompanhamentos, combos',
  '1f3ea': 'loja, lojas, venda, conveniencia, estabelecimento',
  '1f6cd-fe0f': 'sacola, avatar, padrao, tarvo',
  '1f389': 'promocao, festa, ofertas, primeira compra, aniversario, baloes',
  '1f680': 'novidade, rapidinho, rapido',
  '1f334': 'praia, verao, orla',
  '1f30a': 'mar, onda, mare',
};

/**
 * Filled while the module loads and only read afterwards. It has to be complete before
 * pictureCodeFor is first called, and that happens early: tables.ts calls it while building TABLES
 * at its own load. An import from here back to that module could upset this order.
 */
const codeByPhrase = new Map<string, string>();
// A phrase listed under two codes keeps the one that is set last. That is mostly the lower one in
// the table, but '2615' consists of digits alone, and JavaScript lists such keys before the others
// wherever they are written. A coffee phrase repeated under any other picture would therefore go
// to that other picture.
for (const [code, phrases] of Object.entries(PICTURES)) {
  // The trim check skips the blank piece that a trailing or doubled comma leaves, which could
  // otherwise become an empty key and match the empty words a name can yield. Phrases are not
  // cleaned of punctuation as names are, so write them with letters, digits and single spaces: a
  // key with a hyphen could never be found.
  for (const phrase of phrases.split(',')) if (phrase.trim()) codeByPhrase.set(plainText(phrase), code);
}
/**
 * Counted in words, not letters. A phrase of five words would be stored but never found unless
 * this grows with it; "saco de gelo", with three, fits.
 */
const LONGEST_PHRASE = 4;

/** The file name of the picture that fits a name, without its ending; null when no word is known. */
export function pictureCodeFor(name: string): string | null {
  // Each run of other characters becomes one space, so "x-burger" gives the words "x" and "burger"
  // and meets the phrase "x burger". Punctuation at either end leaves an empty word there, and an
  // empty name gives a single empty word; both simply match nothing.
  const words = plainText(name)
    .replace(/[^a-z0-9]+/g, ' ')
    .split(' ');
  // The position in the name counts before the length of the phrase, so a later word is looked at
  // only when no phrase begins at an earlier one. "kit sabao em po" finds nothing at "kit", then
  // moves on to "sabao".
  for (let start = 0; start < words.length; start++) {
    // Going down from the longest keeps a short phrase from hiding a more exact one: "sabao em po"
    // gives '1f9fa', whereas "sabao" tried first would give '1f9fc'.
    for (let length = LONGEST_PHRASE; length > 0; length--) {
      // Near the end of the name slice returns the words that are left, so the same short phrase
      // may be tried more than once, without effect on the result.
      const code = codeByPhrase.get(words.slice(start, start + length).join(' '));
      // Returning at the first hit is what enforces both precedences; collecting hits and choosing
      // later would need them spelled out.
      if (code) return code;
    }
  }
  // Callers must expect this for unknown words and for an empty name; tableOf turns it into an
  // empty list. TABLES casts the result to string, so the compiler will not notice if a phrase
  // used there is removed from PICTURES.
  return null;
}
