import { basicDataFaults } from './basicDataFaults';

const CPF = '529.982.247-25';
const fits = { nome: 'Maria', cpf: CPF, email: 'maria@exemplo.com' };
const threeFields = { onlyEmail: false, isEmailNeeded: true };
const optional = { onlyEmail: false, isEmailNeeded: false };
const emailAlone = { onlyEmail: true, isEmailNeeded: false };

const NAME = 'Insira seu nome completo aqui';
const EMAIL = 'Insira seu email corretamente aqui';

test.each([
  [threeFields, {}, {}],
  [threeFields, { nome: 'Ana ' }, { nome: NAME }],
  [threeFields, { cpf: '529.982.247-2' }, { cpf: 'Insira seu CPF aqui' }],
  [threeFields, { cpf: '111.111.111-11' }, { cpf: 'CPF inválido' }],
  [threeFields, { email: '   ' }, { email: EMAIL }],
  [threeFields, { email: ' maria@exemplo.com ' }, {}],
  [optional, { email: '' }, {}],
  [optional, { email: 'maria@' }, {}],
  [emailAlone, { nome: '', cpf: '' }, {}],
  [emailAlone, { email: 'maria@' }, { email: EMAIL }],
])('%j with %j: %j', (asked, typed, faults) => {
  expect(basicDataFaults({ ...fits, ...typed }, asked)).toEqual(faults);
});
