import { testCalls } from '@/testing/callTable';
import { idOf } from '../../../sandbox/server/ids';
import { Requests } from '.';

const ana = idOf('a1', 1);
const place = idOf('b1', 1);
const optIn = { notificacao: true, email: false, sms: true, whatsapp: false };
const device = { uniqueId: 'phone' } as Parameters<typeof Requests.userCheckIn>[0] &
  Parameters<typeof Requests.getVisitanteToken>[0];
const pushes = { emailSubscribed: false, notificationsEnabled: true, userSubscriptionEnabled: true };
const message = { message: 'Oi', tipo: 'DUVIDA_APP' } as Parameters<typeof Requests.sendUserFeedback>[0];
const basic = { usuarioId: ana, nome: 'Ana Lima', cpf: '529.982.247-25' };
const exclusion = { exclusionCode: '1234', exclusionMotivation: 'Outros motivos', exclusionMotivationOpenText: '' };

testCalls('user service', [
  [() => Requests.getUsuarioByToken('user-0001'), 'GET /usuarios/token'],
  [() => Requests.getVisitanteToken(device), 'POST /usuarios/visitante-token-v2', { info: device }],
  [() => Requests.validaVisitanteToken('guest-1'), 'GET /usuarios/visitante-token-v2/valida'],
  [() => Requests.userCheckIn(device), 'POST /usuarios/check-in', { info: device }],
  [() => Requests.setUsuarioNotificationInfo(pushes), 'POST /usuarios/notification', { notification: pushes }],
  [
    () => Requests.setUsuarioLocationInfo('c1', 'Salvador', 'BA'),
    'POST /usuarios/locate',
    { municipioId: 'c1', municipioNome: 'Salvador', municipioUf: 'BA' },
  ],
  [() => Requests.setUsuarioHasSeenPrivacyPolitic(), 'POST /usuarios/politica-privacidade'],
  [
    () => Requests.sendUserSrcAcceptation(true, false, ana),
    `POST /usuarios/${ana}/aceitar-analise-scr`,
    { aceitouAnaliseScr: true, naoAceitouAnaliseScr: false },
  ],
  [() => Requests.setCouponActive(), 'PUT /coupon/active-user'],
  [() => Requests.getUsuarioPossuiDadosBasicos(ana), `GET /usuarios/${ana}/possui-dados-basicos`],
  [
    () => Requests.setUsuarioDadosBasicos({ ...basic, email: ' ana@exemplo.com ' }),
    `PUT /usuarios/${ana}/dados-basicos-v2`,
    { ...basic, email: 'ana@exemplo.com' },
  ],
  [
    () => Requests.setUsuarioDadosBasicos({ ...basic, birthday: '1990-01-31T00:00:00.000Z' }),
    `PUT /usuarios/${ana}/dados-basicos-v2`,
    { ...basic, birthday: '1990-01-31T00:00:00.000Z' },
  ],
  [
    () => Requests.setUsuarioDadosBasicos({ ...basic, email: '' }),
    `POST /usuarios/${ana}/dados-basicos`,
    { ...basic, email: '' },
  ],
  [() => Requests.sendUserEmail(ana, 'ana@exemplo.com'), `PUT /usuarios/${ana}/email`, { email: 'ana@exemplo.com' }],
  [
    () => Requests.updateNumber('5571900000099', ana),
    `PUT /usuarios/${ana}/solicitar-novo-numero`,
    { telefoneRequisitado: '5571900000099' },
  ],
  [() => Requests.sendSMSExclusionCodeToUser('5571900000001'), 'GET /usuarios/exclusion-code/5571900000001'],
  [
    () => Requests.deleteAccount({ usuarioId: ana, ...exclusion }),
    `PUT /usuarios/${ana}/confirm-user-exclusion`,
    exclusion,
  ],
  [() => Requests.verifyUserHasAnOpenOrder(ana), `GET /usuarios/${ana}/has-open-order`],
  [() => Requests.getUsersNotifications(ana), `GET /usuarios/${ana}/optin`],
  [() => Requests.sendUsersNotifications(ana, optIn), `POST /usuarios/${ana}/optin`, optIn],
  [() => Requests.sendUserFeedback(message), 'POST /usuarios/feedback', message],
  [
    () => Requests.setUsuarioCriouAvaliacao(ana),
    'PUT /usuarios/set-avaliacao-criada',
    { usuarioId: ana, respostaUsuario: true },
  ],
  [() => Requests.setPlaceFavorito(place, true), `PUT /usuarios/favoritos/${place}?status=true`],
  [() => Requests.setPlaceFavorito(place, false), `PUT /usuarios/favoritos/${place}?status=false`],
  [
    () => Requests.registraEuTarvoDelivery('49000000', 'Aracaju', 'SE'),
    'POST /usuarios/registra/tarvo-cidade',
    { cep: '49000000', municipio: 'Aracaju', uf: 'SE' },
  ],
  [() => Requests.getUsuariosPgtoOnline(), 'GET /usuarios/pagamento-online'],
  [() => Requests.getUsuarioPedidosCorrentesCount(), 'GET /usuarios/pedidos-correntes/count'],
  [() => Requests.setHintsCoupon(2), 'PUT /usuarios/hints/coupon', { quantityNewCouponWasViewed: 2 }],
  [() => Requests.setHintsLottery(), 'PUT /usuarios/hints/lottery'],
]);
