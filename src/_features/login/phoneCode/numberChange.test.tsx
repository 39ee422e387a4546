import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { queryClient } from '@/services/cache';
import { inApp } from '@/testing/inApp';
import { openMarketplace, openStore, signIn } from '@/testing/marketplace';
import { InsertPhoneCode } from './InsertPhoneCode';

const NEW_NUMBER = '71911112222';

const Stack = createNativeStackNavigator();

afterEach(() => queryClient.clear());

test('a new number is confirmed in the name of the person, with a code that can be sent again', async () => {
  const sandbox = await openMarketplace();
  const store = openStore();
  const { _id } = await signIn(store, sandbox, '0001');
  const user = sandbox.db.users.find((one) => one._id === _id)!;
  user.serverOnly.requestedPhone = `55${NEW_NUMBER}`;

  jest.useFakeTimers({
    doNotFake: ['setTimeout', 'setImmediate', 'nextTick', 'queueMicrotask', 'performance', 'Date'],
  });
  // The menu, to which the change leads back, is missing here.
  render(
    <NavigationContainer onUnhandledAction={() => {}}>
      <Stack.Navigator>
        <Stack.Screen
          name="insertPhoneCode"
          component={InsertPhoneCode}
          initialParams={{ numeroCelular: NEW_NUMBER, isUpdatingNumber: true }}
        />
      </Stack.Navigator>
    </NavigationContainer>,
    inApp(store),
  );
  expect(screen.queryByText('Reenviar via WhatsApp')).toBeNull();
  act(() => void jest.advanceTimersByTime(15_000));
  jest.useRealTimers();
  fireEvent.press(screen.getByText('Reenviar via SMS'));
  expect(await screen.findByText('Código enviado via SMS')).toBeTruthy();
  expect(sandbox.log.list({ path: `/usuarios/${_id}/reenvia-codigo-mudanca-numero/55${NEW_NUMBER}` })).toHaveLength(1);

  const field = screen.getByLabelText('Código');
  fireEvent.changeText(field, '1111');
  expect(await screen.findByText('Ops! Código incorreto')).toBeTruthy();
  // The reply is lost, but the person's record shows the new number.
  sandbox.rules.add({ path: `/usuarios/${_id}/efetivar-novo-numero`, drop: 'done', times: 0 });
  fireEvent.changeText(field, '1234');
  await waitFor(() => expect(store.getState().auth.usuarioCellphone).toBe(`55${NEW_NUMBER}`));
  expect(sandbox.log.list({ path: '/usuarios/login-v2' })).toHaveLength(0);
  await sandbox.close();
});
