/*
 * Supplies the prepared-meal sections that place 11 sells at the prices written here and place 15
 * mixes with two other menus. Under REFEICAO, and as the fallback when no category matches, menuOf
 * sends them through localMenu instead, so edits here reach places of quite different kinds.
 */
import { chooseOne, chooseUpTo, dish, offer, type Section } from './menu.ts';

/**
 * Optional, since the minimum is 0: leaving it blank keeps the side named in the description.
 */
const sides = chooseUpTo(2, 'Troque o acompanhamento', [
  ['Arroz integral'],
  ['Purê de abóbora'],
  ['Salada verde'],
  ['Batata-doce assada', 2],
]);
/**
 * The minimum of 1 forces an answer, so declining beans needs an option of its own.
 */
const beans = chooseOne('Feijão', [['Feijão carioca'], ['Feijão-preto'], ['Feijão-fradinho'], ['Sem feijão']]);

export const homeCooking: Section[] = [
  {
    nome: 'Marmitas',
    dishes: [
      dish('Marmita de frango grelhado', 21.9, 'Arroz, feijão, salada e legumes no vapor. 500 g.', {
        choices: [beans, sides],
      }),
      dish('Marmita de carne de panela', 24.9, 'Carne macia com batata, arroz, feijão e farofa. 550 g.', {
        choices: [beans, sides],
      }),
      dish('Marmita de peixe ao molho', 26.9, 'Filé de merluza com molho de coentro, arroz e purê. 500 g.', {
        choices: [sides],
      }),
      dish('Marmita vegetariana', 20.9, 'Estrogonofe de grão-de-bico, arroz integral e legumes. 500 g.', {
        choices: [sides],
        ...offer(24.9),
      }),
      dish('Feijoada de sábado', 34.9, 'Com couve, farofa, laranja e arroz branco. 700 g.'),
    ],
  },
  {
    nome: 'Kits da semana',
    dishes: [
      dish('Kit com 5 marmitas congeladas', 99.9, 'Cinco sabores da semana, prontos para o micro-ondas.', {
        ...offer(114.9),
      }),
      dish('Kit fitness com 7 marmitas', 149.9, 'Proteína magra, integrais e legumes. 350 g cada uma.'),
    ],
  },
  {
    nome: 'Sobremesas',
    dishes: [
      dish('Pudim de leite', 9.9, 'Fatia generosa com calda de caramelo.'),
      dish('Salada de frutas', 8.5, 'Da estação, sem açúcar.'),
    ],
  },
];
