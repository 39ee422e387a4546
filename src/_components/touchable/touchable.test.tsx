import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Touchable } from './Touchable';

const FINGER = { nativeEvent: { touches: [{ pageX: 1, pageY: 1 }] }, currentTarget: { measure() {} }, persist() {} };

test.each([
  ['an action', { onPress() {} }, { pressed: 0.8, isFocusable: true }],
  ['an action and a dimness of its own', { onPress() {}, activeOpacity: 0.3 }, { pressed: 0.3, isFocusable: true }],
  ['an action for the finger alone', { onPress() {}, focusable: false }, { pressed: 0.8, isFocusable: false }],
  ['an action that waits', { onPress() {}, disabled: true }, { pressed: 0.9, isFocusable: false }],
  ['no action', {}, { pressed: 0.9, isFocusable: false }],
])('with %s', (_name, props, { pressed, isFocusable }) => {
  jest.useFakeTimers();
  render(<Touchable testID="control" style={[{ opacity: 0.9 }]} {...props} />);
  const control = screen.getByTestId('control');
  const opacity = () => StyleSheet.flatten(control.props.style).opacity;
  expect(control.props.focusable).toBe(isFocusable);
  fireEvent(control, 'responderGrant', FINGER);
  expect(opacity()).toBe(pressed);
  fireEvent(control, 'responderRelease', FINGER);
  act(() => jest.runAllTimers());
  expect(opacity()).toBe(0.9);
});
