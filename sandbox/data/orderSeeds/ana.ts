/*
 * Lists one person's orders as seeds, spread over many states: waiting for approval or payment, in
 * preparation, on the way, delivered, evaluated, cancelled. Small helpers supply the members that
 * several entries share, and an entry adds or replaces the rest after spreading them. Times hang
 * on db.seededAt, so an order has the same age at the reset whenever that happens. orderFrom()
 * turns a seed into an order: it works out lines and prices, then lets the seed's own members
 * replace its results.
 */
import type { Database } from '../../server/database.ts';
import { idOf } from '../../server/ids.ts';
import { DAY, HOUR, MINUTE, timeAt } from '../../server/time.ts';
import { scheduledHour } from '../newOrder.ts';
import { evaluation } from '../reviews.ts';
import type { OrderSeed } from './orderFrom.ts';

/**
 * One key for the Pix entries that carry one; the NUPAY and PICPAY entries put a wallet path into
 * the same member instead.
 */
const PIX_KEY = '00020126580014br.gov.bcb.pix0136tarvo5204000053039865802BR6008SALVADOR6304';

/**
 * Spread this before the members that are to differ: CANC04 takes the payment method from here and
 * then sets its own status, which would be lost if the spread came after it. Key, link and expiry
 * aren't included, so an entry decides which of them it has; LINK02 has neither key nor link.
 */
const pending = (formaPagamento: string): Pick<OrderSeed, 'status' | 'formaPagamento' | 'isOnlinePayment'> => ({
  status: 'PAGAMENTO_PENDENTE',
  formaPagamento,
  isOnlinePayment: true,
});

/** One order for everything that an order screen can show. */
export function anasOrders(db: Database): OrderSeed[] {
  // Counts from the reset, with positive offsets in the future and negative ones in the past. A
  // seed's ago runs the other way: it is a positive number of milliseconds back. At the reset
  // PIXP01 has 20 minutes left to pay, EXPI01 has one minute, and PIXP02 ran out 5 minutes before.
  const at = (offset: number) => timeAt(db.seededAt, offset);
  // Here ago is the time since the delivery, not since the order was placed; 50 minutes are added
  // to get the latter. delivered(3 * HOUR) gives an order placed 3 hours and 50 minutes before the
  // reset and delivered 3 hours before it.
  const delivered = (ago: number): Pick<OrderSeed, 'status' | 'ago' | 'horarioEntregue' | 'entregueAt'> => ({
    status: 'ENTREGUE',
    ago: ago + 50 * MINUTE,
    horarioEntregue: at(-ago),
    entregueAt: at(-ago),
  });
  // Without usuarioRecebeu, as in ENTR01 and ENTR02, orderFrom() leaves it false, so the receipt
  // is still unconfirmed.
  const confirmed = (ago: number): ReturnType<typeof delivered> & Pick<OrderSeed, 'usuarioRecebeu'> => ({
    ...delivered(ago),
    usuarioRecebeu: true,
  });
  // Pass the same ago as for the order's delivery, so that the evaluation is dated at that moment.
  // The number goes into the evaluation's id and must not repeat: 1 to 6 are taken here, and the
  // orders of other people start at 401.
  const rating = (number: number, ago: number, members: Parameters<typeof evaluation>[2] = {}) =>
    evaluation(idOf('e3', number), at(-ago), members);

  // Product names must match the menu of the seed's place exactly, or orderLines() throws; without
  // a place, that is place 1. Values given outright replace the calculated ones, as the total of
  // 50 in ENTR03 does. RESU01 has a coupon of 10, which orderFrom() takes off the base of the
  // service fee and then off the total to get precoTotalCupomDescontado. CANC04 expired 15 minutes
  // after it was placed: its offset starts at the same 7 days back and adds the 15 minutes.
  return [
    { codigo: 'AGUA01', status: 'AGUARDANDO_APROVACAO', ago: 3 * MINUTE },
    { codigo: 'AGUA02', status: 'AGUARDANDO_APROVACAO', ago: 15 * MINUTE, isFinalizadoFechado: true },
    {
      codigo: 'AGUA03',
      status: 'AGUARDANDO_APROVACAO',
      ago: 15 * MINUTE,
      serverOnly: { cancelErrors: ['O pedido já está sendo preparado', 'Fale com o estabelecimento'] },
    },
    {
      codigo: 'PROC01',
      status: 'PROCESSANDO_PAGAMENTO',
      ago: 30 * MINUTE,
      formaPagamento: 'GATEWAY',
      isOnlinePayment: true,
      pagamentoOnline: { siglaCartao: 'VISA_CREDITO', lastNumber: '4821' },
    },
    {
      codigo: 'PIXP01',
      ...pending('PIX_CARTEIRAS_DIGITAIS'),
      ago: 4 * MINUTE,
      chavePagamento: PIX_KEY,
      pagamentoExpiraEm: at(20 * MINUTE),
    },
    {
      codigo: 'PIXP02',
      ...pending('PIX_CARTEIRAS_DIGITAIS'),
      ago: 29 * MINUTE,
      chavePagamento: PIX_KEY,
      pagamentoExpiraEm: at(-5 * MINUTE),
    },
    {
      codigo: 'EXPI01',
      ...pending('PIX_CARTEIRAS_DIGITAIS'),
      ago: 23 * MINUTE,
      chavePagamento: PIX_KEY,
      pagamentoExpiraEm: at(MINUTE),
    },
    {
      codigo: 'NUPA01',
      ...pending('NUPAY'),
      ago: 5 * MINUTE,
      chavePagamento: '/_out/wallet/NUPA01',
      pagamentoExpiraEm: at(10 * MINUTE),
    },
    {
      codigo: 'PICP01',
      ...pending('PICPAY_CARTEIRAS_DIGITAIS'),
      ago: 6 * MINUTE,
      chavePagamento: '/_out/wallet/PICP01',
      pagamentoExpiraEm: at(10 * MINUTE),
    },
    {
      codigo: 'LINK01',
      ...pending('MERCADO_PAGO_CARTEIRAS_DIGITAIS'),
      ago: 7 * MINUTE,
      linkPagamento: 'https://carteira.example/pagar/LINK01',
      pagamentoExpiraEm: at(12 * HOUR),
    },
    {
      codigo: 'AMEL01',
      ...pending('AME_CARTEIRAS_DIGITAIS'),
      ago: 8 * MINUTE,
      linkPagamento: 'amedigital://pagar/AMEL01',
      pagamentoExpiraEm: at(12 * HOUR),
    },
    {
      codigo: 'LINK02',
      ...pending('MERCADO_PAGO_CARTEIRAS_DIGITAIS'),
      ago: 9 * MINUTE,
      pagamentoExpiraEm: at(12 * HOUR),
    },
    {
      codigo: 'SIGL01',
      ...pending('CARTEIRA_NOVA'),
      ago: 10 * MINUTE,
      linkPagamento: 'https://carteira.example/pagar/SIGL01',
      pagamentoExpiraEm: at(12 * HOUR),
    },
    {
      codigo: 'ALTE01',
      status: 'ALTERACAO_PENDENTE_PAGAMENTO',
      ago: 40 * MINUTE,
      formaPagamento: 'PIX_CARTEIRAS_DIGITAIS',
      isOnlinePayment: true,
      chavePagamento: PIX_KEY,
      awaitingPaymentPrice: 7.5,
      pagamentoExpiraEm: at(12 * HOUR),
    },
    { codigo: 'APRO01', status: 'APROVADO', ago: 12 * MINUTE, hasBriselAccess: true },
    {
      codigo: 'APRO02',
      status: 'APROVADO',
      ago: 20 * MINUTE,
      hasBriselAccess: true,
      items: ['Filé à parmegiana', 'Suco de laranja 400 ml', 'Pudim de leite'],
    },
    { codigo: 'APRO03', status: 'APROVADO', ago: 21 * MINUTE, hasBriselAccess: false },
    { codigo: 'APRO04', status: 'APROVADO', ago: 22 * MINUTE, place: 9, hasBriselAccess: true },
    { codigo: 'PROD01', status: 'EM_PRODUCAO', ago: 25 * MINUTE, hasBriselAccess: true },
    {
      codigo: 'SEPA01',
      status: 'EM_PRODUCAO',
      ago: 31 * MINUTE,
      place: 17,
      items: ['Arroz branco tipo 1 5 kg', 'Feijão-carioca 1 kg', ['Leite integral 1 litro', 6]],
      whenProductIsLacking: 'SUGGEST',
      hasBriselAccess: true,
    },
    {
      codigo: 'SEPA02',
      status: 'EM_SEPARACAO',
      ago: 33 * MINUTE,
      place: 17,
      items: ['Café torrado e moído 500 g', ['Leite integral 1 litro', 2]],
      whenProductIsLacking: 'CANCEL',
      hasBriselAccess: true,
    },
    {
      codigo: 'PRON01',
      status: 'PRONTO',
      ago: 90 * MINUTE,
      isPickUp: true,
      scheduleDelivery: scheduledHour(db.seededAt),
      hasBriselAccess: true,
    },
    { codigo: 'CAMI01', status: 'A_CAMINHO', ago: 70 * MINUTE, usuarioNaoRecebeu: true, hasBriselAccess: true },
    { codigo: 'ENTR01', ...delivered(3 * HOUR) },
    { codigo: 'ENTR02', ...delivered(14 * HOUR) },
    {
      codigo: 'ENTR03',
      ...confirmed(20 * HOUR),
      // 42 for the products and 8 for the delivery, without a service fee.
      items: ['Tábua de frios da cantina', 'Pudim de leite', 'Água mineral 500 ml'],
      isTaxService: false,
      precoTotal: 50,
      avaliacao: rating(1, 20 * HOUR),
    },
    {
      codigo: 'ENTR04',
      ...confirmed(5 * DAY),
      avaliacao: rating(2, 5 * DAY, {
        status: 'AVALIACAO',
        notaFinal: 4.5,
        comentarioUsuario: 'Chegou quentinho e o tempero é o da minha avó. Só faltou o guardanapo!',
      }),
      serverOnly: { placeReply: 'Obrigada, Ana! O guardanapo vai em dobro na próxima. 💛' },
    },
    {
      codigo: 'ENTR05',
      ...confirmed(26 * HOUR),
      isPickUp: true,
      items: ['Bolinho de feijoada', 'Cafezinho'],
      avaliacao: rating(3, 26 * HOUR),
    },
    { codigo: 'ENTR06', ...confirmed(3 * DAY), avaliacao: rating(4, 3 * DAY) },
    {
      codigo: 'ENTR07',
      ...confirmed(6 * DAY),
      avaliacao: rating(5, 6 * DAY, { status: 'MODERACAO', notaFinal: 2, comentarioUsuario: 'Veio sem o suco.' }),
    },
    { codigo: 'CHAT01', ...confirmed(DAY), chatEvaluation: { answerStatus: 'AWAITING' } },
    { codigo: 'CHAT02', ...confirmed(2 * DAY), chatEvaluation: { answerStatus: 'IGNORED' } },
    { codigo: 'CHAT03', ...confirmed(3 * DAY + HOUR), chatEvaluation: { answerStatus: 'ANSWERED', evaluation: 4 } },
    { codigo: 'CANC01', status: 'CANCELADO', ago: 4 * DAY, canceladoUsuario: true },
    {
      codigo: 'CANC02',
      status: 'CANCELADO',
      ago: 4 * DAY + 3 * HOUR,
      eventos: [{ evento: 'PEDIDO_CANCELADO', observacao: 'Faltou luz no bairro e o forno parou.' }],
    },
    {
      codigo: 'CANC03',
      status: 'CANCELADO',
      ago: 2 * HOUR,
      separateOrderId: idOf('e4', 1),
      produtos: [],
      precoProdutos: 0,
    },
    {
      codigo: 'CANC04',
      ...pending('PIX_CARTEIRAS_DIGITAIS'),
      status: 'CANCELADO_PAGAMENTO_EXPIRADO',
      ago: 7 * DAY,
      pagamentoExpiraEm: at(-7 * DAY + 15 * MINUTE),
    },
    { codigo: 'REJE01', status: 'REJEITADO', ago: 8 * DAY, aprovacao: { mensagem: 'Fora Da Área' } },
    {
      codigo: 'RESU01',
      ...confirmed(9 * DAY),
      items: ['Feijoada completa', 'Carne de panela com legumes', 'Suco de cajá 400 ml'],
      cupomPedido: { valueOfDiscountCoupon: 10 },
      cashbackPedido: { transactionType: 'Agendada', totalValueCashback: 1.6 },
      valorParaTroco: 100,
      avaliacao: rating(6, 9 * DAY, { status: 'AVALIACAO', notaFinal: 5 }),
    },
    {
      codigo: 'METR01',
      ...confirmed(10 * DAY),
      metric: {
        description: 'Foi fácil acompanhar o seu pedido?',
        type: 'CSAT',
        metricName: 'ORDER_TRACKING',
      },
      isMarketFeatureFeedbackAvailable: true,
    },
    {
      codigo: 'ERRO01',
      status: 'APROVADO',
      ago: 35 * MINUTE,
      serverOnly: { readErrors: ['Pedido indisponível', 'Tente mais tarde'] },
    },
  ];
}
