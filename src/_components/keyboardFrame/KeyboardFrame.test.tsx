import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, StyleSheet, Text } from 'react-native';
import { KeyboardFrame } from './KeyboardFrame';

jest.mock('react-native-safe-area-context', () => ({
  initialWindowMetrics: { insets: { top: 47, right: 0, bottom: 0, left: 0 } },
}));

test('what stands at the lower edge comes to stand right above the keyboard', async () => {
  render(
    <KeyboardFrame testID="frame">
      <Text>Enviar</Text>
    </KeyboardFrame>,
  );
  // The measures are those of a phone that is 800 high.
  fireEvent(screen.getByTestId('frame'), 'layout', {
    persist() {},
    nativeEvent: { layout: { x: 0, y: 0, width: 360, height: 753 } },
  });
  await act(async () =>
    DeviceEventEmitter.emit('keyboardWillShow', {
      endCoordinates: { screenX: 0, screenY: 500, width: 360, height: 300 },
    }),
  );
  expect(StyleSheet.flatten(screen.getByTestId('frame').props.style)).toMatchObject({ paddingBottom: 300 });
});
