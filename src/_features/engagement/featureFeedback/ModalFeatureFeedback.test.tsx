import { render, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { inApp } from '@/testing/inApp';
import { openStore, sharedMarketplace, signIn } from '@/testing/marketplace';
import { ModalFeatureFeedback } from './ModalFeatureFeedback';

const sandbox = sharedMarketplace();
beforeAll(async () => {
  await signIn(openStore(), sandbox, '0001');
});

const calls: string[] = [];
beforeEach(() => void calls.splice(0));

const ask = (props: Partial<ComponentProps<typeof ModalFeatureFeedback>> = {}) =>
  render(
    <ModalFeatureFeedback
      visible
      metricName="MARKET"
      handleIgnoreModal={() => calls.push('ignored')}
      handleCloseModal={() => calls.push('closed')}
      {...props}
    />,
    inApp(),
  );
const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));
const sent = () => sandbox.log.list({ path: '/api/metric/feature-feedback' }).map(({ body }) => body);

test('whoever leaves without an answer has ignored the question, and nothing is sent', async () => {
  ask();
  await press('confirmar');
  await press('Fechar');
  expect(calls).toEqual(['ignored', 'closed']);
  expect(sent()).toEqual([]);
});

test('an answer that the server does not keep is no success, and the question was not ignored', async () => {
  ask();
  expect(screen.getAllByRole('radio')).toHaveLength(7);
  await userEvent.press(screen.getByRole('radio', { name: '7' }));
  await userEvent.type(screen.getByPlaceholderText(/nos contar os motivos/), ' ');
  sandbox.rules.add({ path: '/api/metric/feature-feedback', body: { r: false } });
  await press('confirmar');
  expect(await screen.findByText('Ops! 😵')).toBeTruthy();
  await press('entendi');
  expect(calls).toEqual(['closed']);
  expect(sent()).toEqual([{ feedbackRate: 7, metricName: 'MARKET', type: 'CES', feedbackText: ' ' }]);
});
