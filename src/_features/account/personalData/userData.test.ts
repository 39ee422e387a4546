import { fieldsOf, hasChanges, recordOf, userDataFaults } from './userData';

const maria = { nome: 'Maria', cpf: '529.982.247-25', email: 'maria@exemplo.com' };

test.each([
  [{}, false],
  [{ socialName: '' }, false],
  [{ cpf: '111' }, false],
  [{ socialName: 'Má' }, true],
  [{ nome: '' }, true],
  [{ gender: 'Outros' }, true],
])('after %j there is something to save: %s', (typed, expected) => {
  expect(hasChanges({ ...fieldsOf(maria), ...typed }, maria)).toBe(expected);
});

test.each([
  [{}, {}],
  [{ email: '' }, { email: 'E-mail não pode estar vazio.' }],
  [{ email: '  ' }, { email: 'Insira seu email corretamente aqui' }],
  [{ nome: 'Rita' }, { nome: 'Insira seu nome completo aqui' }],
  [{ cpf: '' }, { cpf: 'Insira seu CPF aqui' }],
])('of %j it finds %j', (typed, faults) => {
  expect(userDataFaults({ ...fieldsOf(maria), ...typed })).toEqual(faults);
});

test('what is empty is not sent', () => {
  expect(recordOf('1', { ...fieldsOf(maria), birthday: '1990-01-01T03:00:00.000Z' })).toEqual({
    usuarioId: '1',
    ...maria,
    birthday: '1990-01-01T03:00:00.000Z',
  });
});
