import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { If } from './If';

test.each([0, '', false, null, undefined])('%p draws nothing at all', (condition) => {
  render(
    <If condition={condition}>
      <Text>conteúdo</Text>
    </If>,
  );
  expect(screen.toJSON()).toBeNull();
});

test.each([1, 'a', {}, true])('%p shows the content', (condition) => {
  render(
    <If condition={condition}>
      <Text>conteúdo</Text>
    </If>,
  );
  expect(screen.getByText('conteúdo')).toBeTruthy();
});
