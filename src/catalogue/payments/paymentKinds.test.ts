import { paymentKindOf } from './paymentKinds';

test.each([
  ['a saved card', { sigla: 'GATEWAY' }, {}],
  ['a card that the app does not know', { sigla: 'CABAL_CREDITO' }, {}],
  ['a wallet that the app does not know', { sigla: 'AME_CARTEIRAS_DIGITAIS' }, { isWallet: true }],
  ['PicPay', { sigla: 'PICPAY_CARTEIRAS_DIGITAIS' }, { isWallet: true, payOn: 'walletPage' }],
  ['NuPay', { sigla: 'NUPAY' }, { isWallet: true, payOn: 'walletPage' }],
  ['Pix by its sigla', { sigla: 'PIX_CARTEIRAS_DIGITAIS' }, { isWallet: true, payOn: 'pixPage', allowsCashback: true }],
  ['Pix by its name', { sigla: 'X', nome: 'PIX' }, { isWallet: true, payOn: 'pixPage', allowsCashback: true }],
  ['a name that only holds "PIX"', { sigla: 'X', nome: 'PIX parcelado' }, {}],
])('%s is paid in its own way', (_name, method, expected) => {
  const { isWallet, payOn, allowsCashback } = paymentKindOf(method);
  expect({ isWallet, payOn, allowsCashback }).toEqual(expected);
});
