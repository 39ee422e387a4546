import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { StandingBlocks } from './StandingBlocks';

const NAMES = ['first', 'second', 'third', 'fourth'];
const content = Object.fromEntries(NAMES.map((name) => [name, <Text key={name}>{name}</Text>]));

const draw = (ready: string[], { standing = NAMES, isScrolled = false } = {}) => (
  <StandingBlocks standing={standing} ready={ready} content={content} canMove isScrolled={isScrolled} />
);
const shown = () => NAMES.filter((name) => screen.queryByText(name));
const passTime = () => act(async () => {});

test('what lies below the first screen comes after it', async () => {
  render(draw([], { standing: [] }));
  await passTime();
  screen.rerender(draw(NAMES));
  expect(shown()).toEqual(['first', 'second']);
  await passTime();
  expect(shown()).toEqual(NAMES);
});

test('a block that is late, or comes after a scroll, has its own height at once', async () => {
  const inTime = ['first', 'second', 'fourth'];
  render(draw(inTime, { isScrolled: true }));
  expect(shown()).toEqual(inTime);
  screen.unmount();

  render(draw(inTime));
  await passTime();
  screen.rerender(draw(NAMES));
  expect(shown()).toEqual(NAMES);
});
