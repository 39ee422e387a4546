import { waitFor } from '@testing-library/react-native';
import { phone } from '@/platform/phone';
import { setClientsToken } from '@/store/actions/auth/clientHeaders';
import { sharedMarketplace } from '@/testing/marketplace';
import {
  CODE_UNDER_WAY,
  getPhoneCode,
  getResendUpdateNumberCode,
  postLoginUser,
  putConfirmPhoneNumberUpdate,
} from './phoneCodes';

const phoneNumber = '5571900000004';
const visitorToken = 'guest-7';
const login = { acceptedPrivacyPolicy: true, loginCode: '1234', phoneNumber, visitorToken };

const sandbox = sharedMarketplace();
beforeEach(() => {
  phone.records = {};
  setClientsToken('user-0001');
});

const sent = () =>
  sandbox.log.list().map(({ method, path, body, headers }) => [method, path, headers.authorization, body]);

test('a sign-in speaks for the guest alone, a number change for the person', async () => {
  const userId = sandbox.db.users.find(({ token }) => token === 'user-0001')?._id ?? '';
  await getPhoneCode({ phoneNumber, visitorToken });
  expect(await postLoginUser(login)).toMatchObject({ celular: phoneNumber, token: 'user-0004' });
  await getResendUpdateNumberCode({ phoneNumber, userId });
  await putConfirmPhoneNumberUpdate({ code: '2222', userId });
  expect(sent()).toEqual([
    ['GET', `/usuarios/codigoLogin/${phoneNumber}`, 'Bearer guest-7', undefined],
    [
      'POST',
      '/usuarios/login-v2',
      'Bearer guest-7',
      { numeroCelular: phoneNumber, codigoLogin: '1234', isCientePoliticaPrivacidade: true },
    ],
    ['GET', `/usuarios/${userId}/reenvia-codigo-mudanca-numero/${phoneNumber}`, 'Bearer user-0001', undefined],
    ['PUT', `/usuarios/${userId}/efetivar-novo-numero`, 'Bearer user-0001', { codigoSeguranca: '2222' }],
  ]);
});

test.each([
  ['9001', 'Número de telefone inválido'],
  ['9002', CODE_UNDER_WAY],
  ['9003', 'Limite diário atingido'],
])('a refused code for the number ending in %s is put into words before it is reported', async (ending, text) => {
  const refused = getPhoneCode({ phoneNumber: `557190000${ending}`, visitorToken });
  await expect(refused).rejects.toThrow(text);
  await waitFor(() =>
    expect(phone.records.crashReports).toMatchObject([{ message: `event: getPhoneCode \n ${text}` }]),
  );
});

test('a wrong code stays in the words of the server', async () => {
  await expect(postLoginUser({ ...login, loginCode: '1111' })).rejects.toThrow('Código incorreto');
});
