import { NavigationContainer } from '@react-navigation/native';
import { render, screen } from '@testing-library/react-native';
import { Routes } from '@/services/navigation/routes';
import { StackOfScreens } from '../stackOfScreens';
import { DarkClock } from '.';

const Home = () => null;
const screens = { [Routes.placeLista]: Home };

const App = ({ isWindowWhite }: { isWindowWhite: boolean }) => (
  <>
    {isWindowWhite && <DarkClock />}
    <NavigationContainer>
      <StackOfScreens screens={screens} />
    </NavigationContainer>
  </>
);

test('the clock is dark for as long as a white window lies over the screens', () => {
  const styles = () =>
    screen.UNSAFE_root.findAll(({ type, props }) => typeof type === 'string' && props.statusBarStyle).map(
      ({ props }) => props.statusBarStyle,
    );
  render(<App isWindowWhite={false} />);
  expect(styles()).toEqual(['light']);
  screen.rerender(<App isWindowWhite />);
  expect(styles()).toEqual(['dark']);
  screen.rerender(<App isWindowWhite={false} />);
  expect(styles()).toEqual(['light']);
});
