import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { Modal, Text } from 'react-native';
import { userHasSeenEmailModal } from '@/services/storage';
import { inApp } from '@/testing/inApp';
import { openMarketplace, openStore, signIn } from '@/testing/marketplace';
import type { Sandbox } from '../../../sandbox/server';
import { DadosBasicosScreen } from './DadosBasicosScreen';
import { useMissingBasicData } from './useMissingBasicData';

const CPF = '529.982.247-25';
const NEWCOMER = '0003';
const WITHOUT_EMAIL = '0002';

let marketplace: Sandbox;

beforeEach(async () => {
  marketplace = await openMarketplace();
});
afterEach(() => marketplace.close());

const onSuccess = jest.fn();
const onCancel = jest.fn();
afterEach(jest.clearAllMocks);

type Question = Partial<ComponentProps<typeof DadosBasicosScreen>>;

function Host(question: Question) {
  const [isAsking, setIsAsking] = useState(true);
  const closeAnd = (report: jest.Mock) => (saved?: unknown) => {
    report(saved);
    setIsAsking(false);
  };
  return (
    <DadosBasicosScreen
      visible={isAsking}
      {...question}
      onSuccess={closeAnd(onSuccess)}
      onCancel={closeAnd(onCancel)}
    />
  );
}

async function ask(person: string, question: Question) {
  const store = openStore();
  const { _id } = await signIn(store, marketplace, person);
  render(<Host {...question} />, inApp(store));
  await screen.findByText('confirmar');
  return { user: marketplace.db.users.find((user) => user._id === _id)!, _id };
}

const type = (field: string, text: string) => fireEvent.changeText(screen.getByLabelText(field), text);
const confirm = () => fireEvent.press(screen.getByLabelText('confirmar'));
const saves = () =>
  marketplace.log.list().filter(({ path }) => /dados-basicos(-v2)?$|email$/.test(path) && !path.includes('possui'));

test('a newcomer corrects the data, and they are saved once', async () => {
  const { user, _id } = await ask(NEWCOMER, { emailIsRequireWithThreeFields: true });
  confirm();
  expect(screen.getByText('Insira seu CPF aqui')).toBeTruthy();
  type('como podemos te chamar?', 'Caio Prado');
  type('qual o seu cpf?', CPF.replace(/\D/g, ''));
  type('seu melhor email', 'usado@exemplo.com ');
  confirm();
  expect(await screen.findByText('Este e-mail já está em uso.')).toBeTruthy();
  expect(onSuccess).not.toHaveBeenCalled();

  type('seu melhor email', 'caio@exemplo.com ');
  marketplace.rules.add({ path: `/usuarios/${_id}/dados-basicos-v2`, delayMs: 200 });
  act(() => {
    confirm();
    confirm();
  });
  // Nobody can close the sheet while it saves: an order that waits for the data would go out all the same.
  expect(screen.queryByText('fechar')).toBeNull();
  act(() => screen.UNSAFE_getByType(Modal).props.onRequestClose?.());
  expect(onCancel).not.toHaveBeenCalled();
  await waitFor(() => expect(onSuccess).toHaveBeenCalledTimes(1));
  expect(onSuccess.mock.lastCall[0]).toMatchObject({ nome: 'Caio Prado' });
  expect(saves().map(({ body }) => (body as { email: string }).email)).toEqual([
    'usado@exemplo.com',
    'caio@exemplo.com',
  ]);
  expect(user).toMatchObject({ nome: 'Caio Prado', cpf: CPF });
});

test('the e-mail alone is asked for and saved, and not asked for again by the home', async () => {
  const { user, _id } = await ask(WITHOUT_EMAIL, { emailIsRequired: true });
  expect(screen.queryByLabelText('qual o seu cpf?')).toBeNull();
  marketplace.rules.add({ path: `/usuarios/${_id}/email`, body: { r: false } });
  type('seu melhor email', 'berna@exemplo.com');
  confirm();
  expect(await screen.findByText(/^Tivemos um problema/)).toBeTruthy();
  confirm();
  await waitFor(() => expect(onSuccess).toHaveBeenCalledWith(undefined));
  expect(user.email).toBe('berna@exemplo.com');
  await waitFor(async () => expect(await userHasSeenEmailModal.get(_id)).toBe('true'));
});

test('a CPF that is known stays as it is', async () => {
  await ask(WITHOUT_EMAIL, {});
  expect(screen.getByLabelText('qual o seu cpf?').props.editable).toBe(false);
  type('como podemos te chamar?', 'Bernardette Lima Sá');
  confirm();
  await waitFor(() => expect(onSuccess).toHaveBeenCalled());
  expect(saves()).toEqual([expect.objectContaining({ method: 'POST' })]);
});

function Step() {
  const { find, ask, sheet } = useMissingBasicData();
  return (
    <>
      <Text onPress={async () => ask((await find())!)}>pagar</Text>
      <DadosBasicosScreen {...sheet} onSuccess={onSuccess} />
    </>
  );
}

test('a step that has looked for the data opens the sheet without asking the server again', async () => {
  const store = openStore();
  await signIn(store, marketplace, WITHOUT_EMAIL);
  render(<Step />, inApp(store));
  marketplace.log.clear();
  fireEvent.press(screen.getByText('pagar'));
  await screen.findByText('confirmar');
  expect(marketplace.log.list({ path: '/usuarios/token' })).toHaveLength(1);
});
