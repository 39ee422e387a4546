import { testCalls } from '@/testing/callTable';
import { idOf } from '../../../sandbox/server/ids';
import { Requests } from '.';

const ana = idOf('a1', 1);
const place = idOf('b1', 17);
const product = idOf('d1', 1);
const category = idOf('b2', 1);
const city = idOf('c1', 1);
const latitude = '-12.50000';
const longitude = '-38.47611';
const here = `municipioId=${city}&latitude=-12.5&longitude=-38.47611`;
const view = { placeIsOpen: true, placeEvaluation: '4.7', clickSourceListPosition: '1' };
const search = { placeId: place, busca: 'arroz', limit: 200 };
const campaign = { limit: 21, offset: 0, bairro: 'Barra', municipioId: city, latitude, longitude };
const suggestion = { municipioId: city, municipioNome: 'Salvador', municipioUf: 'BA', placeNome: 'Bar do Zé' };

testCalls('place service', [
  [
    () => Requests.getPlaceByMunicipioIdV2(city, 'Barra', undefined, 21, 0, latitude, longitude),
    `GET /api/places/app/pagined-tag-categoria?${here}&bairro=Barra&limit=21&offset=0`,
  ],
  [
    () => Requests.getPlaceByMunicipioIdAndBairroAndTag(city, '', 'FRETE_GRATIS', 21, 21, latitude, longitude),
    `GET /api/places/app/pagined-tag-busca-v2?${here}&tagBusca=FRETE_GRATIS&limit=21&offset=21`,
  ],
  // The one list that takes coordinates as texts.
  [
    () => Requests.getPlacesByCoupon({ promotionalCampaignId: 'f1', ...campaign }),
    `GET /promotional-campaign/places/f1?limit=21&offset=0&bairro=Barra&municipioId=${city}&latitude=-12.50000&longitude=-38.47611`,
  ],
  [
    () => Requests.getAllPlaceFavoritoByUsuario('Barra', latitude, longitude, city),
    `GET /api/places/app/favoritos?${here}&bairro=Barra`,
  ],
  [
    () => Requests.getPlaceCategoriaByMunicipioId(city, 'Centro Histórico'),
    `GET /places/municipio/${city}/categorias/app-v3?bairro=Centro%20Hist%C3%B3rico`,
  ],
  [
    () => Requests.getFirstOrderPlace({ enderecoEntregaId: 'a2' }, ana),
    `POST /places/${ana}/valida-place-primeiro-pedido`,
    { enderecoEntregaId: 'a2' },
  ],
  [
    () => Requests.getPlace(place, city, 'Barra', latitude, longitude),
    `GET /places/place-for-app/${place}?${here}&bairro=Barra`,
  ],
  [() => Requests.getPlace(place), `GET /places/place-for-app/${place}?`],
  [
    () => Requests.registraPlaceProfileView(place, view),
    `POST /analytics/registra-place-show/${place}`,
    { info: view },
  ],
  [() => Requests.getPlaceIsAberto(place), `GET /places/${place}/aberto`],
  [() => Requests.getPlaceInfoPagamentoOnline(place), `GET /places/${place}/pagamento-online`],
  [() => Requests.getFormasPagamentoByPlaceId(place), `GET /places/${place}/formasPagamento`],
  [() => Requests.getPlaceSchedule(place), `GET /places/${place}/opening-hours`],
  [
    () => Requests.placeUsuarioSugestao(city, 'Salvador', 'BA', 'Bar do Zé'),
    'POST /places/usuario-sugestao',
    suggestion,
  ],
]);

testCalls('banner service', [
  [
    () => Requests.getBanners('Barra', city, latitude, longitude),
    `GET /api/places/app/banner-ativos-v2?${here}&bairro=Barra`,
  ],
]);

testCalls('product service', [
  [() => Requests.getProdutoDataById(product, place), `GET /produtos/${product}/place/${place}`],
  [
    () => Requests.getProductRecommendations({ placeId: place, produtoCategoriaId: category, produtoId: product }),
    `GET /produtos/app/recommendations-same-subcategory?placeId=${place}&produtoCategoriaId=${category}&produtoId=${product}`,
  ],
  [() => Requests.getProdutosEmPromocaoByPlaceId(place), `GET /produtos/place/${place}/venda/promocao`],
  [() => Requests.getProdutosSazonaisByPlaceId(place), `GET /produtos/place/${place}/venda/sazonal`],
  [
    () => Requests.getProdutosSazonais(city, 'Barra', latitude, longitude),
    `GET /api/places/app/sazonal?${here}&bairro=Barra`,
  ],
  [() => Requests.getPlaceMarketCategories(place), `GET /produtos/place/${place}/market?limitProducts=7`],
  [
    () => Requests.getPlaceMarketCategories(place, category),
    `GET /produtos/place/${place}/market?categoriaId=${category}&limitProducts=7`,
  ],
  [() => Requests.getProdutosByCategoriaId(place, category), `GET /produtos/place/${place}/categoria/${category}`],
  [
    () => Requests.buscaPorProdutoECategoria(place, 'arroz', 200),
    'POST /produtos/buscar/produto-e-categoria-venda',
    search,
  ],
  [() => Requests.getProductsWithFirstOrderByPlace(place), `GET /produtos/first-purchase-products-place/${place}/`],
  [() => Requests.getProductsSearchHistory(), 'GET /produtos/search/history'],
]);

testCalls('category service', [
  [() => Requests.getCategoriasByPlaceId(place), `GET /produtos/place/${place}/venda/categorias`],
]);
