import { pictureCodeFor } from './words.ts';

/** What stands together on the cover of a place: the first word that fits what it sells decides. */
const TABLES = [
  'pizza, tomate, azeitona, manjericão',
  'massas, tomate, queijo, manjericão',
  'hambúrguer, batata frita, refrigerante, tomate',
  'sushi, temaki, camarão, lamen',
  'moqueca, camarão, pimenta, coco',
  'acarajé, pimenta, camarão, coco',
  'churrasco, picanha, frango, cerveja',
  'marmita, feijoada, arroz, salada',
  'pastel, coxinha, salgado, suco',
  'tapioca, queijo, coco, café',
  'pão, croissant, café, bolo',
  'sorvete, açaí, picolé, morango',
  'doces, bolo, pudim, chocolate',
  'mercado, banana, leite, pão',
  'hortifruti, tomate, cenoura, banana',
  'remédio, curativo, termômetro, sabonete',
  'queijo, vinho, mel, presunto',
  'peixe, limão, camarão, caranguejo',
  'água, gás, gelo, coco',
  'bebidas, vinho, gelo, limão',
  'salada, granola, abacate, mel',
  'presente, vela, lâmpada, flores',
  'ração, osso, gato, brinquedo',
].map((words) => words.split(', ').map((word) => pictureCodeFor(word) as string));

/** The pictures for a cover, what the place sells before what goes with it. */
export function tableOf(sells: string): string[] {
  const main = pictureCodeFor(sells);
  if (!main) return [];
  const table = TABLES.find((codes) => codes[0] === main) ?? TABLES.find((codes) => codes.includes(main)) ?? [];
  return [main, ...table.filter((code) => code !== main)];
}
