/*
 * Checks the older kit's buttons, star rating and score picker through what a person would see or
 * press: texts, roles, accessible names and colours. Each test renders its own component, so they
 * share no state beyond the colours and fonts read from `legacyTheme`.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Glyph } from '@/config/glyphs';
import { AvaliacaoNota, ButtonMain, ButtonTransparent, RoundedNumbersEvaluation } from '.';
import { legacyTheme } from './theme';

const { Brand, white } = legacyTheme.colors;

describe('ButtonMain', () => {
  const { montserratBold, montserratRegular } = legacyTheme.tipografy.fontFamilies;

  // Without flags the second text is the bold one. `firstStrong` swaps the two weights, and adding
  // `strong` makes the second bold again without taking it from the first.
  test.each([
    ['neither flag', {}, montserratRegular, montserratBold],
    ['firstStrong', { firstStrong: true }, montserratBold, montserratRegular],
    ['both flags', { firstStrong: true, strong: true }, montserratBold, montserratBold],
  ])('sets the weights of its two texts with %s', (_, flags, first, second) => {
    render(<ButtonMain textFirst="ir para" textEnd="a loja" {...flags} />);
    // Queries trim text by default. The identity normalizer keeps the trailing space, which proves
    // that the button itself puts a space between its two texts.
    expect(screen.getByText('ir para ', { normalizer: (text) => text })).toHaveStyle({ fontFamily: first });
    expect(screen.getByText('a loja')).toHaveStyle({ fontFamily: second });
  });

  test('still takes a press while loading, unless it is disabled', () => {
    const onPress = jest.fn();
    const view = render(<ButtonMain textFirst="sim" loading onPress={onPress} />);
    expect(screen.queryByText(/sim/)).toBeNull();
    // The visible text is gone while loading, so the button must still carry it as its accessible
    // name.
    fireEvent.press(screen.getByRole('button', { name: 'sim' }));
    expect(onPress).toHaveBeenCalledTimes(1);

    view.rerender(<ButtonMain textFirst="sim" loading disabled onPress={onPress} />);
    fireEvent.press(screen.getByRole('button', { name: 'sim' }));
    // The mock is not cleared in between: a count that stays at 1 means the disabled button
    // swallowed the second press.
    expect(onPress).toHaveBeenCalledTimes(1);
  });
});

test('shows the children of a text button in place of its text', () => {
  render(
    <ButtonTransparent text="Voltar">
      <Text>Esvaziar carrinho</Text>
    </ButtonTransparent>,
  );
  expect(screen.queryByText('Voltar')).toBeNull();
  expect(screen.getByText('Esvaziar carrinho')).toBeTruthy();
});

// Ratings come as strings or numbers. The label is rounded to one decimal but the stars follow the
// unrounded value: 4.96 reads "5,0" and still ends in a half star.
test.each([
  ['4.96', '5,0', ['star', 'star', 'star', 'star', 'star-half']],
  [0.3, '0,3', ['star-half', 'star-border', 'star-border', 'star-border', 'star-border']],
  [5, '5,0', ['star', 'star', 'star', 'star', 'star']],
])('shows a rating of %s as %s with its stars', (nota, label, stars) => {
  render(<AvaliacaoNota nota={nota} />);
  expect(screen.getByLabelText(`Nota ${label} de 5`)).toBeTruthy();
  expect(screen.UNSAFE_getAllByType(Glyph).map((star) => star.props.name)).toEqual(stars);
});

test('shows a missing rating without a number', () => {
  render(<AvaliacaoNota minimal nota={undefined} />);
  expect(screen.getByLabelText('Sem avaliação')).toBeTruthy();
});

describe('RoundedNumbersEvaluation', () => {
  test('counts from 0 to the last member and keeps the score pressed last', () => {
    const onPress = jest.fn();
    render(<RoundedNumbersEvaluation numberScale={[5, 10]} onPress={onPress} />);
    // The last member, 10, sets the range, so 0 to 10 gives 11 circles; the 5 before it plays no
    // part.
    expect(screen.getAllByRole('radio')).toHaveLength(11);

    // The second press on 9 is reported again and leaves it selected, so a press does not toggle.
    for (const score of ['7', '9', '9']) {
      fireEvent.press(screen.getByRole('radio', { name: score }));
    }
    expect(onPress.mock.calls).toEqual([[7], [9], [9]]);
    expect(screen.getByText('9')).toHaveStyle({ color: white });
    expect(screen.getByText('7')).toHaveStyle({ color: Brand });
  });

  // The last member must be a whole number that is not negative: here it is absent, -1 and 4.5.
  // The outer brackets of each row are its argument list.
  test.each([[[]], [[0, -1]], [[0, 4.5]]])('draws no circle for the scale %j', (numberScale) => {
    render(<RoundedNumbersEvaluation numberScale={numberScale} onPress={jest.fn()} />);
    expect(screen.queryAllByRole('radio')).toHaveLength(0);
  });
});
