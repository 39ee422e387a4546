import { testCalls } from '@/testing/callTable';
import { idOf } from '../../../sandbox/server/ids';
import { Requests } from '.';

const ana = idOf('a1', 1);
const city = idOf('c1', 1);
const place = idOf('b1', 1);
const _order = idOf('e1', 1);
const answer = {
  campanhaId: idOf('f4', 1),
  campanhaPublico: 'USUARIOS' as const,
  campanhaTipo: 'NPS',
  usuarioId: ana,
  municipioId: city,
  respostas: { escala: 10, motivo: '' },
};

testCalls('campaign service', [
  [() => Requests.getEggCampaings(ana, city), `GET /engagement/campanhas/usuario/${ana}/municipio/${city}/next`],
  [() => Requests.sendEggCampaingsNPSAnswer(answer), 'POST /engagement/respostas', answer],
]);

testCalls('analytics service', [
  [() => Requests.registerAnalytic('EVENT', { a: 1 }), 'POST /analytics/app', { event: 'EVENT', data: { a: 1 } }],
  [() => Requests.registerAnalytic('EVENT'), 'POST /analytics/app', { event: 'EVENT', data: {} }],
  [() => Requests.registraExecutionException('texto'), 'POST /analytics/app/log-error', { data: 'texto' }],
  [
    () => Requests.registraLigarParaPlace(place, 'pedido', 'Atraso'),
    `POST /analytics/ligar-para-place/${place}`,
    { screen: 'pedido', motivo: 'Atraso' },
  ],
  [() => Requests.registraVisitanteEntradaApp(), 'GET /analytics/visitante-entrada-app'],
  [() => Requests.registraUsuarioPressionouAtualizarApp(), 'POST /analytics/app/update-app-version'],
]);

testCalls('lottery service', [[() => Requests.getLotteryBanner(), 'GET /lotteries/banner']]);

testCalls('utility service', [
  [() => Requests.getImgAvatarDefault(), 'GET /util/img-default/avatar'],
  [() => Requests.getFormasPagamento(), 'GET /util/formas-pagamento-img'],
  [() => Requests.getFormasPagamentoDataByPlaceId(place), `GET /util/forma-pagamento/${place}`],
  [() => Requests.getCashbackShouldAppear(city), `GET /util/banner/exibir-cashback?municipioId=${city}`],
  [() => Requests.getTokenAndUrlToTokenizeCard(), 'GET /util/tokenize-card-data'],
]);
