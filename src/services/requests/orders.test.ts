import { testCalls } from '@/testing/callTable';
import { idOf } from '../../../sandbox/server/ids';
import { Requests } from '.';

const ana = idOf('a1', 1);
const place = idOf('b1', 1);
const cart = idOf('c2', 1);
const order = idOf('e1', 1);
const updatedAt = '2027-01-31T18:05:00.000Z';

const line = { carrinhoId: cart, produtoCarrinhoId: 'linha', quantidade: 2 };
const analytics = { layout: 'FOOD_A', location: 'PLACE' };
const edit = { ...line, variacoes: [], observacao: '', analytics };
const add = {
  carrinhoId: cart,
  produtoId: 'd1',
  variacoes: [],
  quantidade: 1,
  observacao: 'Sem cebola',
  analytics,
  shouldFetchAddress: true as const,
};
const finalisation = {
  carrinhoId: cart,
  entrega: { isRetirada: true as const, preco: 0 as const, endereco: null },
  formaPagamento: 'DINHEIRO',
  valorParaTroco: 0,
  observacao: '',
  cartaoId: '',
  latitude: 0,
  longitude: 0,
  isSemContato: false as const,
  useCashback: false,
  couponId: '',
  promotionalCampaignId: '',
};
const ticket = { opcao: 'VALOR_COBRADO_ERRADO', detalhes: 'Cobraram a mais' };
const replacement = {
  canceledProductsIds: ['d1'],
  replacedProducts: {},
  payment: { paymentMethod: 'PIX' },
  precoTotal: 9.9,
};
const hints = { wasOrderItensLackingModalSeen: true };
const evaluation = { avaliacaoId: 'av1', respostas: [5, true], comentario: 'Ótimo' };

testCalls('cart service', [
  [
    () => Requests.getCarrinho(place, ana, true),
    `GET /carrinhos/place/${place}/usuario/${ana}?shouldFetchAddress=true`,
  ],
  [
    () => Requests.getCarrinho(place, ana, false),
    `GET /carrinhos/place/${place}/usuario/${ana}?shouldFetchAddress=false`,
  ],
  [() => Requests.getCarrinho(place, ana), `GET /carrinhos/place/${place}/usuario/${ana}?`],
  [() => Requests.addProdutoCarrinho(add), 'POST /carrinhos/addProduto', add],
  [() => Requests.editCarrinho(edit), 'POST /carrinhos/editar-pedido', edit],
  [() => Requests.alterProdutoQuantidadeCarrinho(line), 'POST /carrinhos/alterQuantidade', line],
  [() => Requests.putCarrinho({ cartId: cart, addressId: 'a2' }), `PUT /carrinhos/${cart}`, { addressId: 'a2' }],
  [() => Requests.getOrderDataByLittleCarCode(order), 'POST /carrinhos/repetir-pedido', { pedidoId: order }],
  // A member without a value stays out.
  [
    () => Requests.finalizarCarrinhoV2({ ...finalisation, whenProductIsLacking: undefined }),
    'POST /carrinhos/finalizar-v2',
    finalisation,
  ],
  [() => Requests.removerCarrinho(cart), `DELETE /carrinhos/${cart}`],
]);

testCalls('order service', [
  [
    () => Requests.getAllPedidosByUsuarioContext(10, 0, ana),
    `GET /pedidos/usuario/${ana}/minimal/pagined?limit=10&offset=0`,
  ],
  [
    () => Requests.getPedidoByUsuarioContextAndCodigo('AGUA01', 'Barra'),
    'GET /pedidos/usuario/codigo/AGUA01?bairro=Barra',
  ],
  [() => Requests.getPedidoByUsuarioContextAndCodigo('AGUA01', ''), 'GET /pedidos/usuario/codigo/AGUA01?'],
  [() => Requests.cancelarPedido(order), 'POST /pedidos/usuario/cancelar', { pedidoId: order }],
  [
    () => Requests.pedidoRecebido(order, updatedAt),
    'POST /pedidos/usuario/entregar',
    { pedidoId: order, pedidoUpdatedAt: updatedAt },
  ],
  [
    () => Requests.pedidoNaoEntregue(order, updatedAt),
    'POST /pedidos/usuario/nao-entregue',
    { pedidoId: order, pedidoUpdatedAt: updatedAt },
  ],
  [() => Requests.sendAjudaPedidoTicket(order, ticket), `POST /pedidos/${order}/help`, ticket],
  [
    () => Requests.putConfirmOrderSuggestions(order, replacement),
    `PUT /orders/${order}/products/suggestions/confirm`,
    replacement,
  ],
  [() => Requests.putOrderHints(order, hints), `PUT /pedidos/${order}/hints`, hints],
  [() => Requests.removerPedido('CANC01'), 'POST /pedidos/usuario/CANC01/usuario-remover-pedido'],
]);

testCalls('review service', [
  [() => Requests.responderAvaliacao('av1', [5, true], 'Ótimo'), 'POST /avaliacoes/responder/v2', evaluation],
  [() => Requests.removeAvaliacaoFromPlace('av1'), 'PUT /avaliacoes/excluir-avaliacao', { avaliacaoId: 'av1' }],
  [() => Requests.getPlaceAvaliacoes(place), `GET /avaliacoes/place/${place}/app`],
]);
