import { render, screen } from '@testing-library/react-native';
import { useFonts } from '@/platform/fonts';
import { nativeSplash } from '@/platform/splash';
import { Start } from './Start';

jest.mock('@/platform/fonts', () => ({ useFonts: jest.fn(() => false) }));
jest.mock('./root/App', () => ({
  App() {
    throw new Error('broken');
  },
}));

test('the start picture goes once there is something to show, also where the app fails', () => {
  const hide = jest.spyOn(nativeSplash, 'hide');
  render(<Start />);
  expect(screen.toJSON()).toBeNull();
  expect(hide).not.toHaveBeenCalled();

  jest.mocked(useFonts).mockReturnValue(true);
  jest.spyOn(console, 'error').mockImplementation(() => {});
  screen.rerender(<Start />);
  expect(screen.getByText('Página parou de funcionar')).toBeTruthy();
  expect(hide).toHaveBeenCalled();
});
