import { render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { PageWrapper } from './PageWrapper';

test('loading wins over an error, and the bar stays', () => {
  render(<PageWrapper barTitle="Cupons" loading error />);
  expect(screen.getByText('Cupons')).toBeTruthy();
  expect(screen.queryByText('Isso não era pra ter acontecido')).toBeNull();
});

test('a failed page can be loaded again', async () => {
  const handleReload = jest.fn();
  render(
    <PageWrapper barTitle="Cupons" error="Network Error" handleReload={handleReload}>
      <Text>conteúdo</Text>
    </PageWrapper>,
  );
  expect(screen.queryByText('conteúdo')).toBeNull();
  await userEvent.press(screen.getByText('recarregar'));
  expect(handleReload).toHaveBeenCalledTimes(1);
});

test('an empty element leaves the page without a bar', () => {
  render(
    // biome-ignore lint/complexity/noUselessFragments: the empty element is what is tested
    <PageWrapper barTitle="Cupons" customNavigationBar={<></>}>
      <Text>conteúdo</Text>
    </PageWrapper>,
  );
  expect(screen.queryByText('Cupons')).toBeNull();
  expect(screen.getByText('conteúdo')).toBeTruthy();
});
