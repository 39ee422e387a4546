import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { WIDTH_SCREEN_PERCENT } from '@/config/theme';
import { TopTabsToggle } from '.';

const tabs = {
  firstTabName: 'ativos',
  secondTabName: 'encerrados',
  firstTab: <Text>cartões ativos</Text>,
  secondTab: <Text>cartões encerrados</Text>,
};

const scrollTo = (percent: number) =>
  fireEvent.scroll(screen.getByTestId('tabs-scroll-view'), {
    nativeEvent: { contentOffset: { x: WIDTH_SCREEN_PERCENT(percent) } },
  });
const activeTab = () => screen.getByRole('tab', { selected: true });

test('lets the header follow the page on show, not the press', () => {
  render(<TopTabsToggle {...tabs} />);
  fireEvent.press(screen.getByRole('tab', { name: 'encerrados' }));
  expect(activeTab()).toHaveTextContent('ativos');

  for (const [percent, name] of [
    [80, 'ativos'],
    [81, 'encerrados'],
    [21, 'encerrados'],
    [19, 'ativos'],
  ] as const) {
    scrollTo(percent);
    expect(activeTab()).toHaveTextContent(name);
  }
});

test('starts again on the first page when a disabled side comes back', () => {
  const { rerender } = render(<TopTabsToggle {...tabs} />);
  scrollTo(100);
  expect(activeTab()).toHaveTextContent('encerrados');
  rerender(<TopTabsToggle {...tabs} isSecondTabDisabled />);
  rerender(<TopTabsToggle {...tabs} />);
  expect(activeTab()).toHaveTextContent('ativos');
});

test.each([
  [{ isFirstTabDisabled: true }, 'cartões encerrados'],
  [{ isSecondTabDisabled: true }, 'cartões ativos'],
  [{ isFirstTabDisabled: true, isSecondTabDisabled: true }, 'cartões encerrados'],
])('shows a single page without a header for %j', (disabled, page) => {
  render(<TopTabsToggle {...tabs} {...disabled} />);
  expect(screen.getByText(page)).toBeTruthy();
  expect(screen.queryByRole('tab')).toBeNull();
  expect(screen.queryAllByText(/cartões/)).toHaveLength(1);
});
