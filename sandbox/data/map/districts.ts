/** Metres east and north of the town's origin. */
export type Point = [east: number, north: number];

/**
 * One neighbourhood: a patch with four corners and the names of the streets in it. Avenida
 * Centenário shows how a shared edge is handled: it runs between Barra and Barra Avenida but is
 * listed only as the west edge of the latter.
 */
export type District = {
  /**
   * Unique only within its town, since all four towns have a Centro. City records list these names
   * in the order of the districts.
   */
  bairro: string;
  /** First five digits of its postal codes. */
  postalPrefix: string;
  /**
   * The shape needn't be a rectangle. Neighbours in Salvador repeat the same points, so that no
   * gap opens between them: Barra's southEast [1250, 240] is the southWest of Barra Avenida. Where
   * three districts meet, as Barra, Barra Avenida and Centro do at [1200, 1150], all of them hold
   * the point, and moving it means changing each one.
   */
  corners: { southWest: Point; southEast: Point; northEast: Point; northWest: Point };
  /** Streets that run from west to east, the southernmost first. */
  across: string[];
  /** Streets that run from south to north, the westernmost first. */
  up: string[];
  /** Main roads along an edge; a shared edge belongs to one district. */
  edges?: { south?: string; east?: string; north?: string; west?: string };
};

/**
 * A town with its own grid in metres: [0, 0] is a different spot in each. Areas, landmarks and
 * postal ranges refer to a town by its `city` number, so that number must be unique, and changing
 * it means changing them too.
 */
export type Town = {
  /** Number of its city. */
  city: number;
  nome: string;
  uf: string;
  /**
   * The degrees that belong to [0, 0]; both are negative, south of the equator and west of
   * Greenwich. Districts, areas and landmarks are kept in metres and become degrees through
   * toPosition, so shifting the origin moves the whole town, along with the center in its city
   * record.
   */
  origin: { latitude: number; longitude: number };
  districts: District[];
};

/**
 * The lighthouse stands at the origin; the sea lies west and south. A longer name comes before one that it contains,
 * since the app takes the first neighbourhood that holds a typed text.
 */
const SALVADOR: District[] = [
  {
    bairro: 'Barra Avenida',
    postalPrefix: '40155',
    corners: { southWest: [1250, 240], southEast: [2250, 320], northEast: [2150, 1250], northWest: [1200, 1150] },
    edges: { south: 'Avenida Oceânica', west: 'Avenida Centenário', north: 'Avenida Professor Manoel Ribeiro' },
    across: [
      'Rua Airosa Galvão',
      'Rua Oscar Carrascosa',
      'Rua Comendador Bernardo Catarino',
      'Rua Plínio Moscoso',
      'Rua Manoel Barreto',
      'Rua Doutor Arthur Neiva',
    ],
    up: [
      'Rua Sabino Silva',
      'Rua das Acácias',
      'Rua Leoni Ramos',
      'Rua Ladeira do Morro',
      'Rua Padre Domingos de Brito',
      'Rua Santa Rita de Cássia',
    ],
  },
  {
    bairro: 'Barra',
    postalPrefix: '40140',
    corners: { southWest: [30, 130], southEast: [1250, 240], northEast: [1200, 1150], northWest: [20, 1050] },
    edges: { south: 'Avenida Oceânica', west: 'Avenida do Porto da Barra', north: 'Avenida Princesa Leopoldina' },
    across: [
      'Rua Marquês de Caravelas',
      'Rua Professor Lemos de Brito',
      'Rua Miguel Burnier',
      'Rua Engenheiro Milton Oliveira',
      'Rua Alfredo Magalhães',
      'Rua Dom Marcos Teixeira',
    ],
    up: [
      'Rua Afonso Celso',
      'Rua Belo Horizonte',
      'Rua Barão de Sergy',
      'Rua Recife',
      'Rua João Pondé',
      'Rua Florianópolis',
      'Rua Cezar Zama',
      'Rua Guadalajara',
    ],
  },
  {
    bairro: 'Centro Histórico',
    postalPrefix: '40026',
    corners: { southWest: [190, 2030], southEast: [1260, 2130], northEast: [1310, 2920], northWest: [290, 2880] },
    edges: { north: 'Rua Direita do Santo Antônio', west: 'Ladeira da Montanha', east: 'Rua da Vala' },
    across: [
      'Rua da Misericórdia',
      'Rua das Laranjeiras',
      'Rua Gregório de Matos',
      'Rua João de Deus',
      'Ladeira do Carmo',
      'Rua dos Marchantes',
    ],
    up: [
      'Rua Chile',
      'Rua do Tira Chapéu',
      'Rua da Oração',
      'Rua Inácio Accioli',
      'Rua do Passo',
      'Rua Alfredo de Brito',
      'Rua Santa Isabel',
      'Rua do Bispo',
    ],
  },
  {
    bairro: 'Centro',
    postalPrefix: '40060',
    corners: { southWest: [20, 1050], southEast: [1200, 1150], northEast: [1260, 2130], northWest: [190, 2030] },
    edges: { west: 'Avenida do Contorno', north: 'Avenida Joana Angélica', east: 'Avenida Vale dos Barris' },
    across: [
      'Rua Direita da Piedade',
      'Rua do Salete',
      'Rua Carlos Gomes',
      'Rua Politeama de Cima',
      'Rua General Labatut',
      'Rua Conselheiro Junqueira Ayres',
    ],
    up: [
      'Rua Visconde de São Lourenço',
      'Rua Forte de São Pedro',
      'Rua Clóvis Spínola',
      'Rua Hugo Baltazar',
      'Rua das Mercês',
      'Rua do Cabeça',
      'Rua Senador Costa Pinto',
      'Rua Portão da Piedade',
    ],
  },
  {
    bairro: 'Pituba',
    postalPrefix: '41810',
    corners: { southWest: [2250, 320], southEast: [3950, 440], northEast: [3850, 1480], northWest: [2150, 1250] },
    edges: {
      south: 'Avenida Otávio Mangabeira',
      west: 'Avenida Paulo VI',
      north: 'Avenida Antônio Carlos Magalhães',
      east: 'Avenida Manoel Dias da Silva',
    },
    across: ['Rua Minas Gerais', 'Rua Pernambuco', 'Rua São Paulo', 'Rua Ceará', 'Rua Bahia', 'Rua Rio Grande do Sul'],
    up: [
      'Rua das Alfazemas',
      'Rua das Dálias',
      'Rua das Hortênsias',
      'Rua dos Girassóis',
      'Rua das Rosas',
      'Rua dos Maçons',
      'Rua Território do Acre',
      'Rua Wanderley Pinho',
      'Rua Professor Isaías Alves',
      'Rua Piauí',
      'Rua Amazonas',
      'Rua Magno Valente',
    ],
  },
];

/**
 * Gives the corners of a slightly skewed shape from its south-west point: square(0, 0, 900, 800)
 * returns [0, 0], [900, 40], [870, 800] and [20, 770]. Width and height are thus the furthest
 * reach, not the length of each side, and must be well above these small offsets or the corners
 * would cross. Districts built this way don't share corners: in Feira de Santana the first one
 * reaches east 900 and the second starts at 960.
 */
const square = (east: number, north: number, width: number, height: number): District['corners'] => ({
  southWest: [east, north],
  southEast: [east + width, north + 40],
  northEast: [east + width - 30, north + height],
  northWest: [east + 20, north + height - 30],
});

/**
 * The city records and the map both start from this list. A town added here gets a city record at
 * once, but it counts as not served until its number joins SERVED in cities.ts, and its postal
 * range is [0, 0] until POSTAL_CODES has an entry. The prefixes of the districts have to fall
 * within that range: 44001 and 44076 lie between 44000000 and 44149999.
 */
export const TOWNS: Town[] = [
  {
    city: 1,
    nome: 'Salvador',
    uf: 'BA',
    origin: { latitude: -13.0104, longitude: -38.5328 },
    districts: SALVADOR,
  },
  {
    city: 2,
    nome: 'Feira de Santana',
    uf: 'BA',
    origin: { latitude: -12.2733, longitude: -38.9738 },
    districts: [
      {
        bairro: 'Centro',
        postalPrefix: '44001',
        corners: square(0, 0, 900, 800),
        edges: {
          south: 'Avenida Presidente Dutra',
          west: 'Avenida Senhor dos Passos',
          north: 'Avenida Getúlio Vargas',
        },
        across: ['Rua Marechal Deodoro', 'Rua Conselheiro Franco', 'Rua Castro Alves', 'Rua Sales Barbosa'],
        up: ['Rua Barão do Rio Branco', 'Rua Boticário Moncorvo', 'Rua Recife da Feira', 'Rua São José'],
      },
      {
        bairro: 'Capuchinhos',
        postalPrefix: '44076',
        corners: square(960, 30, 800, 760),
        edges: { west: 'Avenida Maria Quitéria', north: 'Avenida João Durval Carneiro' },
        across: ['Rua Frei Aureliano', 'Rua Frei Hermenegildo', 'Rua São Cosme', 'Rua Domingos Barbosa'],
        up: ['Rua Adenil Falcão', 'Rua Quintino Bocaiúva', 'Rua Macário Cerqueira', 'Rua Arivaldo de Carvalho'],
      },
    ],
  },
  {
    city: 3,
    nome: 'Ilhéus',
    uf: 'BA',
    origin: { latitude: -14.7935, longitude: -39.0394 },
    districts: [
      {
        bairro: 'Centro',
        postalPrefix: '45653',
        corners: square(0, 0, 800, 700),
        edges: { east: 'Avenida Soares Lopes', south: 'Avenida Dois de Julho' },
        across: ['Rua Jorge Amado', 'Rua Dom Pedro II', 'Rua Marquês de Paranaguá', 'Rua Antônio Lavigne de Lemos'],
        up: ['Rua Coronel Paiva', 'Rua Sá Oliveira', 'Rua Eustáquio Bastos', 'Rua General Câmara'],
      },
    ],
  },
  {
    city: 4,
    nome: 'Aracaju',
    uf: 'SE',
    origin: { latitude: -10.9167, longitude: -37.0517 },
    districts: [
      {
        bairro: 'Centro',
        postalPrefix: '49010',
        corners: square(0, 0, 800, 700),
        edges: { west: 'Avenida Ivo do Prado', south: 'Avenida Barão de Maruim' },
        across: ['Rua Laranjeiras', 'Rua São Cristóvão', 'Rua Propriá', 'Rua Estância'],
        up: ['Rua João Pessoa', 'Rua Itabaianinha', 'Rua Santo Amaro', 'Rua Capela'],
      },
    ],
  },
];
