import type { ApiResponse } from '@/records';
import { dataOf } from './dataOf';

test('an answer gives what it holds', () => {
  expect(dataOf({ r: true, data: { codigo: 'PIZZA10' } })).toEqual({ codigo: 'PIZZA10' });
  expect(dataOf({ r: true, data: 0 })).toBe(0);
});

test.each<[string, ApiResponse | undefined, string]>([
  ['a refusal', { r: false, data: [], errors: ['Cupom vencido', 'Tente outro'] }, 'Cupom vencido - Tente outro'],
  ['a refusal in a sentence', { r: false, errors: ['COUPON'], message: 'Cupom vencido' }, 'Cupom vencido'],
  ['a refusal without a word', { r: false, data: [] }, 'Ocorreu um erro na sua solicitação.'],
  ['an answer without data', { r: true }, 'Ocorreu um erro na sua solicitação.'],
  ['no answer', undefined, 'Ocorreu um erro na sua solicitação.'],
  ['something else than a list', { r: true, data: {} }, 'Ocorreu um erro na sua solicitação.'],
])('%s is a failure', (_case, reply, message) => {
  expect(() => dataOf(reply, Array.isArray)).toThrow(new Error(message));
});
