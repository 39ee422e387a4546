import { render, screen } from '@testing-library/react-native';
import type { PlaceRecord } from '@/records';
import { inApp } from '@/testing/inApp';
import { PlaceCard } from './PlaceCard';

const open = { isAberto: true, proximoFechamento: '23:00', pedidoMinimo: 0, tempoEntregaLabel: '30 min' };
const closed = { ...open, isAberto: false };

test.each([
  [open, ['Fecha às 23:00', 'Sem pedido mínimo', 'Entrega 30 min', 'Pague em dinheiro']],
  [{ ...open, proximoFechamento: '' }, ['Loja aberta', 'Sem pedido mínimo']],
  [{ ...closed, proximaAbertura: 'SEG 08:00' }, ['Loja fechada', 'Abre segunda-feira às 08:00']],
  [closed, ['Abre às - Horário não definido']],
  [{ ...open, precoEntrega: 0, entregaGratisAPartir: 50 }, ['Entrega 30 min • Grátis']],
  [
    { ...open, precoEntrega: 8, entregaGratisAPartir: 50 },
    ['Entrega 30 min • R$ 8,00', 'Entrega grátis a partir de R$ 50,00'],
  ],
  [{ ...open, notaAvaliacao: 4, formasPagamento: ['visa_credito'] }, ['4,0 (ver avaliações)', 'Pague com cartão']],
  [{ ...open, notaAvaliacao: 4, scheduleDelivery: { isActive: true } }, ['4,0', 'Entrega agendada']],
])('a place with %j says %j', (place, texts) => {
  render(<PlaceCard place={place as PlaceRecord} />, inApp());
  for (const text of texts) expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryAllByText(/^Entrega grátis/)).toHaveLength(
    texts.some((text) => /^Entrega grátis/.test(text)) ? 1 : 0,
  );
});
