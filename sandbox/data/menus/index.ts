import { bahia } from './bahia.ts';
import { bakery } from './bakery.ts';
import { barbecue } from './barbecue.ts';
import { burgers } from './burgers.ts';
import { donaNice } from './donaNice.ts';
import { drinks } from './drinks.ts';
import { acai, iceCream, sweets } from './frozen.ts';
import { healthy } from './healthy.ts';
import { homeCooking } from './homeCooking.ts';
import { japanese } from './japanese.ts';
import { cornerMarket, largoDaFeira, mareCheia } from './markets.ts';
import { type Dish, dish, offer, type Section } from './menu.ts';
import { pharmacy } from './pharmacy.ts';
import { pizza } from './pizza.ts';
import { beverages, butcher, deli, gasAndWater, greengrocer, household } from './shops.ts';
import { snacks } from './snacks.ts';

/** Exactly `count` products on offer: those that are already, then the next ones, a little cheaper than before. */
function withOffers(sections: Section[], count: number): Section[] {
  let missing = count - countOffers(sections);
  const addTo = (section: Section): Section => ({
    ...section,
    sections: section.sections?.map(addTo),
    dishes: section.dishes?.map((one) => {
      if (one.isPromocao || one.preco < 5 || missing <= 0) return one;
      missing -= 1;
      return { ...one, ...offer(Math.ceil(one.preco * 1.12) - 0.1) };
    }),
  });
  return sections.map(addTo);
}

const countOffers = (sections: Section[]): number =>
  sections.reduce(
    (sum, one) => sum + (one.dishes ?? []).filter((each) => each.isPromocao).length + countOffers(one.sections ?? []),
    0,
  );

/** A menu without categories, pictures or offers. */
const emporium: Dish[] = [
  dish('Queijo da semana 300 g', 26.9, undefined, { imagem: undefined }),
  dish('Compota de caju', 18.5, undefined, { imagem: undefined }),
  dish('Café da casa 250 g', 21.9, undefined, { imagem: undefined }),
];

/** Places with a menu of their own; all others share one for what they sell. */
const OF_PLACE: Record<number, Section[]> = {
  1: donaNice,
  2: acai,
  3: [...pizza, drinks],
  4: [...bahia, drinks],
  5: [...snacks, drinks],
  6: [...japanese, drinks],
  7: sweets,
  8: [...burgers, drinks],
  9: [{ nome: '', dishes: emporium }],
  10: [...barbecue, drinks],
  11: [...homeCooking, drinks],
  12: bakery,
  13: greengrocer,
  14: pharmacy,
  15: withOffers([...bahia, ...barbecue, ...homeCooking, drinks], 9),
  16: iceCream,
  17: withOffers(mareCheia, 20),
  18: largoDaFeira,
};

const OF_CATEGORY: Record<string, Section[]> = {
  PIZZA: [...pizza, drinks],
  LANCHES: [...burgers, ...snacks, drinks],
  COMIDA_ORIENTAL: [...japanese, drinks],
  REFEICAO: [...homeCooking, ...barbecue, drinks],
  GELADOS: [...acai, ...iceCream],
  SOBREMESAS: [...sweets, ...bakery],
  NATURAIS: [...healthy, drinks],
  SUPERMERCADO: cornerMarket,
  HORTIFRUTI: greengrocer,
  MEDICAMENTOS: pharmacy,
  GAS_AGUA: gasAndWater,
  BEBIDAS: beverages,
  VARIEDADES: household,
  FRIOS: deli,
  ACOUGUE: butcher,
};

/** Cents stay as they are, so that 27.9 becomes 29.9 and not 30.13. */
const scaled = (price: number | undefined, factor: number): number | undefined =>
  price === undefined || price < 10 ? price : Math.round((Math.floor(price * factor) + (price % 1)) * 100) / 100;

/** The shared menu as one place sells it: its own prices, and not every dish. */
function localMenu(sections: Section[], place: number): Section[] {
  const factor = 0.94 + (place % 7) * 0.03;
  return sections.map((section) => ({
    ...section,
    dishes: section.dishes
      ?.filter((_, at, all) => all.length < 4 || (at + place) % 5 !== 0)
      .map((one) => ({
        ...one,
        preco: scaled(one.preco, factor) as number,
        ...(one.precoAntigo && { precoAntigo: scaled(one.precoAntigo, factor) }),
        ...(one.apartirDe && { apartirDe: scaled(one.apartirDe, factor) }),
        ...(one.apartirDeAntigo && { apartirDeAntigo: scaled(one.apartirDeAntigo, factor) }),
      })),
  }));
}

/** The menu of a place, by its number and the categories that it is listed under. */
export function menuOf(place: number, categories: string[] = []): Section[] {
  const own = OF_PLACE[place];
  if (own) return own;
  const shared = categories.flatMap((category) => (OF_CATEGORY[category] ? [OF_CATEGORY[category]] : []))[0];
  return localMenu(shared ?? [...homeCooking, drinks], place);
}
