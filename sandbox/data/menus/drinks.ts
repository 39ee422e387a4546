/*
 * Menu data for drinks: one section rather than a list, unlike the other menus, so a menu that
 * includes it adds it as a single element.
 */
import { chooseOne, dish, type Section } from './menu.ts';

/**
 * For the soft drinks; water and coconut water have no choices.
 */
const ice = chooseOne('Como prefere?', [['Com gelo'], ['Sem gelo'], ['Com gelo e limão']]);
/**
 * For the three juices.
 */
const sweetness = chooseOne('Açúcar', [['Com açúcar'], ['Sem açúcar'], ['Adoçante']]);

export const drinks: Section = {
  nome: 'Bebidas',
  dishes: [
    dish('Suco de laranja 400 ml', 9.9, 'Espremido na hora, sem água.', { choices: [sweetness] }),
    dish('Suco de maracujá 400 ml', 9.5, 'Da fruta, batido na hora.', { choices: [sweetness] }),
    dish('Suco de acerola 400 ml', 8.9, 'Polpa da fruta e muita vitamina C.', { choices: [sweetness] }),
    dish('Refrigerante de cola lata 350 ml', 6.5, undefined, { choices: [ice] }),
    dish('Refrigerante de guaraná lata 350 ml', 6.5, undefined, { choices: [ice] }),
    dish('Água mineral sem gás 500 ml', 3.5),
    dish('Água de coco 300 ml', 7.9, 'Gelada, direto do coco verde.'),
  ],
};
