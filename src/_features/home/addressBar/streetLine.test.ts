import { streetLine } from './streetLine';

test.each([
  ['a street that just fits', 'RUA DOS BANDEIRANTES DO NORTE', '120', 'Rua Dos Bandeirantes Do Norte,'],
  ['one sign more', 'RUA DOS BANDEIRANTES DO NORTEX', '120', 'Rua Dos Bandeirantes Do Nor...'],
  ['a cut at a blank', 'AVENIDA PRESIDENTE DA SILVA PEREIRA', '9', 'Avenida Presidente Da Silva...'],
  ['no number', 'RUA DOS BANDEIRANTES NOVO', 'SEM NÚMERO', 'Rua Dos Bandeirantes N...'],
  ['a long number', 'RUA DOS BANDEIRANTES NOV', '123456', 'Rua Dos Bandeirantes Nov,'],
  ['two blanks in a row', 'RUA  direita', '5', 'RUA  direita,'],
])('%s', (_name, logradouro, numero, line) => {
  expect(streetLine({ logradouro, numero })).toBe(line);
});
