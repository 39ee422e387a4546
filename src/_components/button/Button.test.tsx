import { render, screen, userEvent } from '@testing-library/react-native';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { colors } from '@/config/theme';
import { Button } from './Button';

test.each([
  { state: 'idle', props: {}, presses: 1, background: colors.white },
  { state: 'loading', props: { loading: true }, presses: 0, background: colors.white },
  { state: 'disabled', props: { disabled: true }, presses: 0, background: colors.defaultGray20 },
])('a white button that is $state answers $presses presses', async ({ props, presses, background }) => {
  const onPress = jest.fn();
  render(<Button colorScheme="white" textOne="continuar" onPress={onPress} {...props} />);
  const button = screen.getByRole('button', { name: 'continuar' });
  await userEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(presses);
  expect(StyleSheet.flatten(button.props.style).backgroundColor).toBe(background);
  expect(screen.UNSAFE_queryAllByType(ActivityIndicator)).toHaveLength('loading' in props ? 1 : 0);
});
