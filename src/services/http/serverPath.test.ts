import { serverPath } from './serverPath';

test('a value from outside stays one segment, or one value of the query', () => {
  const id = '../carrinhos/1?x=1#y';
  expect(serverPath`/places/${id}/aberto?bairro=${'Sé & Barra'}&limit=${0}`).toBe(
    '/places/..%2Fcarrinhos%2F1%3Fx%3D1%23y/aberto?bairro=S%C3%A9%20%26%20Barra&limit=0',
  );
});
