import { render, screen, userEvent } from '@testing-library/react-native';
import type { OrderProductLine } from '@/records';
import { inApp } from '@/testing/inApp';
import { OrderProduct } from './OrderProduct';

const SOUP = { _id: 'a', nome: 'Caldo verde', quantidade: 2, precoTotal: 22, variacoes: [] } as unknown;

const show = (line: Partial<OrderProductLine>, onPress?: (line: OrderProductLine) => void) =>
  render(<OrderProduct product={{ ...(SOUP as OrderProductLine), ...line }} onPress={onPress} />, inApp());

const FEW = { produtoControlaEstoque: true, produtoQtdEstoque: 1 };

test.each<[string, Partial<OrderProductLine>, string[], string[]]>([
  ['that is lacking', { ...FEW, isDisponivel: false }, ['Em falta', '2x'], ['Baixo estoque']],
  ['of which there are few', FEW, ['Baixo estoque'], ['Em falta']],
  ['whose stock is below 0', { ...FEW, produtoQtdEstoque: -1 }, ['2x'], ['Baixo estoque']],
  ['that is weighed', { isPesavel: true, quantidade: 0.25 }, ['250g'], []],
  ['on offer', { isPromocao: true, precoAntigo: 12.5 }, ['R$ 22,00', 'R$ 25,00'], []],
  ['that was on offer for nothing less', { isPromocao: true, precoAntigo: 0 }, ['R$ 22,00'], ['R$ 0,00']],
])('a product %s', (_name, line, shown, hidden) => {
  show(line);
  for (const text of shown) expect(screen.getByText(text)).toBeTruthy();
  for (const text of hidden) expect(screen.queryByText(text)).toBeNull();
});

test('options stand with their prices, unless their whole group is lacking', () => {
  const option = { produtoOpcaoId: 'o', produtoOpcaoStatus: 'ATIVO', isDisponivel: true } as const;
  show({
    variacoes: [
      {
        _id: '1',
        produtoVariacaoId: '1',
        nome: 'Acompanha',
        opcoes: [
          { ...option, _id: '1', nome: 'Torradas', preco: 1.5 },
          { ...option, _id: '2', nome: 'Azeite', preco: 1, isDisponivel: false },
        ],
      },
      {
        _id: '2',
        produtoVariacaoId: '2',
        nome: 'Tempero',
        isDisponivel: false,
        opcoes: [{ ...option, _id: '3', nome: 'Pimenta', preco: 0 }],
      },
    ],
  });
  expect(screen.getByText('Acompanha:')).toBeTruthy();
  expect(screen.getByText('R$ 1,50')).toBeTruthy();
  expect(screen.queryByText('R$ 1,00')).toBeNull();
  expect(screen.getByText('Tempero')).toBeTruthy();
  expect(screen.queryByText('Pimenta')).toBeNull();
  expect(screen.getAllByText('Em falta')).toHaveLength(2);
});

test('a line that can be pressed hands itself over', async () => {
  const onPress = jest.fn();
  show({}, onPress);
  await userEvent.press(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledWith(SOUP);
});
