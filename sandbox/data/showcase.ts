import { idOf } from '../server/ids.ts';
import { cdnImage } from './pictures/index.ts';
import type { StoredBanner, StoredCategory, StoredSwitchFile } from './town.ts';

const category = (number: number, key: string, nome: string, shows: string, more = {}): StoredCategory => ({
  _id: idOf('b2', number),
  key,
  nome,
  imagem: cdnImage('categorias', shows),
  ...more,
});

export const CATEGORIES: StoredCategory[] = [
  category(1, 'SUPERMERCADO', 'Supermercado', 'Supermercado'),
  category(2, 'REFEICAO', 'Restaurantes', 'Restaurantes'),
  category(3, 'LANCHES', 'Lanches', 'Hambúrguer', { animar: true }),
  category(4, 'PIZZA', 'Pizza', 'Pizza'),
  category(5, 'MEDICAMENTOS', 'Farmácia', 'Farmácia'),
  category(6, 'BEBIDAS', 'Bebidas', 'Bebidas'),
  category(7, 'GELADOS', 'Açaí e sorvete', 'Sorvete'),
  category(8, 'COMIDA_ORIENTAL', 'Japonesa', 'Sushi'),
  category(9, 'SOBREMESAS', 'Doces', 'Bolo'),
  category(10, 'HORTIFRUTI', 'Hortifrúti', 'Hortifruti'),
  // The app writes no name beside this category: its picture has it.
  category(11, 'RETROSPECTIVA', 'Retrospectiva', '', { imagem: cdnImage('banners', 'Retros\u00adpectiva') }),
  category(12, 'INDIQUE_UMA_LOJA', 'Indique uma loja', 'Loja', { hyperLink: '/_out/pages/vender' }),
];

const EVERY_CITY = [1, 2].map((number) => idOf('c1', number));

const banner = (number: number, titulo: string, sigla: string, more: Partial<StoredBanner> = {}): StoredBanner => ({
  _id: idOf('b3', number),
  titulo,
  sigla,
  isAtivo: true,
  imagem: cdnImage('banners', titulo),
  serverOnly: { municipioIds: EVERY_CITY },
  ...more,
});

export const BANNERS: StoredBanner[] = [
  banner(1, 'Sabores da Bahia', 'SABORES_DA_BAHIA', { imagemVertical: cdnImage('banners', 'Sabores da Bahia') }),
  banner(2, 'Semana do hambúrguer', 'SEMANA_DO_HAMBURGUER', {
    imagemVertical: cdnImage('banners', 'Semana do hambúrguer'),
    bannerType: 'PRODUTO',
  }),
  banner(3, 'Sua primeira compra', 'PRIMEIRA_COMPRA', { imagemVertical: cdnImage('banners', 'Sua primeira compra') }),
  banner(4, 'Venda com a gente', 'CLUBE_TARVO', { hasHyperLink: true, hyperLink: '/_out/pages/vender' }),
  banner(5, 'Noite da pizza', 'NOITE_DA_PIZZA', { isAtivo: false }),
];

const switchFile = (name: string, more: Partial<StoredSwitchFile> = {}): StoredSwitchFile => ({
  _id: name,
  name,
  allowAll: true,
  municipioIds: [],
  usuarioIds: [],
  ...more,
});

export const SWITCH_FILES: StoredSwitchFile[] = [
  switchFile('users-can-view-cashback.json'),
  switchFile('new-banners-layout.json'),
  switchFile('nupay-pre-authorized-payment-v2.json'),
  switchFile('municipios-scr-to-allow.json', { municipioIds: EVERY_CITY, isCityList: true }),
];
