import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { type Block, StandingBlocks } from './StandingBlocks';

const NAMES = ['first', 'second', 'third', 'fourth'] as const;
type Blocks = Record<(typeof NAMES)[number], Block>;

const READY = { isReady: true, isLoading: false };
const EMPTY = { isReady: false, isLoading: false };
const content = {
  first: <Text>first</Text>,
  second: <Text>second</Text>,
  third: <Text>third</Text>,
  fourth: <Text>fourth</Text>,
};

const draw = (blocks: Blocks, { standing = [...NAMES], isScrolled = false } = {}) => (
  <StandingBlocks blocks={blocks} standing={standing} content={content} canMove isScrolled={isScrolled} />
);
const shown = () => NAMES.filter((name) => screen.queryByText(name));
const passTime = () => act(async () => {});

test('what lies below the first screen comes after it', async () => {
  const blocks = { first: READY, second: READY, third: READY, fourth: READY };
  render(draw(blocks, { standing: [] }));
  await passTime();
  screen.rerender(draw(blocks));
  expect(shown()).toEqual(['first', 'second']);
  await passTime();
  expect(shown()).toEqual([...NAMES]);
});

test('a block that is late, or comes after a scroll, has its own height at once', async () => {
  const blocks = { first: READY, second: READY, third: EMPTY, fourth: READY };
  render(draw(blocks, { isScrolled: true }));
  expect(shown()).toEqual(['first', 'second', 'fourth']);
  screen.unmount();

  render(draw(blocks));
  await passTime();
  screen.rerender(draw({ ...blocks, third: READY }));
  expect(shown()).toEqual([...NAMES]);
});
