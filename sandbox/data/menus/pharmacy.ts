/*
 * Stocks place 14 as written and places under MEDICAMENTOS through localMenu, which changes prices
 * and thins the longer sections.
 */
import { dish, offer, type Section } from './menu.ts';

/**
 * The baby section has three products, below the four at which localMenu starts dropping any.
 * Offers scale on both sides: at place 21 the factor is 0.94, so vitamin C at 24.9, formerly 32.9,
 * becomes 23.9, formerly 30.9.
 */
export const pharmacy: Section[] = [
  {
    nome: 'Medicamentos',
    dishes: [
      dish('Dipirona 500 mg com 20 comprimidos', 8.9, 'Para dor e febre. Leia a bula.'),
      dish('Paracetamol 750 mg com 20 comprimidos', 12.5, 'Para dor e febre. Leia a bula.'),
      dish('Antiácido efervescente com 10 envelopes', 16.9),
      dish('Soro fisiológico 500 ml', 9.9),
      dish('Vitamina C efervescente com 30 comprimidos', 24.9, undefined, { ...offer(32.9) }),
      dish('Xarope de guaco 120 ml', 18.5),
    ],
  },
  {
    nome: 'Cuidados',
    dishes: [
      dish('Protetor solar fator 50 200 ml', 54.9, 'Resistente à água e ao suor.', { ...offer(69.9) }),
      dish('Repelente spray 100 ml', 22.9),
      dish('Curativos com 40 unidades', 11.9),
      dish('Álcool em gel 70% 500 ml', 13.9),
      dish('Termômetro digital', 29.9),
    ],
  },
  {
    nome: 'Bebê',
    dishes: [
      dish('Fralda tamanho M com 36 unidades', 49.9),
      dish('Lenços umedecidos com 100 unidades', 14.9, undefined, { ...offer(18.9) }),
      dish('Pomada para assaduras 45 g', 19.9),
    ],
  },
];
