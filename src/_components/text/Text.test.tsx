import { render, screen } from '@testing-library/react-native';
import { colors, tipografy } from '@/config/theme';
import { InputLine as LegacyInputLine } from '@/legacy-components';
import { InputLine } from '../inputLine';
import { Text } from './Text';

const { montserratBold, montserratRegular } = tipografy.fontFamilies;

test('a text has its look, and what it names for itself', () => {
  render(
    <Text look="small" color="newBrandRed" style={{ marginTop: 4 }}>
      Vence hoje
    </Text>,
  );
  expect(screen.getByText('Vence hoje')).toHaveStyle({
    fontFamily: montserratRegular,
    fontSize: tipografy.sizeMiniBody,
    color: colors.newBrandRed,
    marginTop: 4,
  });
});

test('a text inside a text changes only what it names', () => {
  render(
    <Text look="title">
      Peça em <Text face="montserratBold">um lugar</Text>
    </Text>,
  );
  const { style } = screen.getByText('um lugar').props;
  expect([style].flat(3).filter(Boolean)).toEqual([{ fontFamily: montserratBold }]);
});

test("no text follows the phone's font size", () => {
  render(
    <>
      <Text>Sacola</Text>
      <InputLine label="Rua" value="" />
      <LegacyInputLine label="CPF" value="" />
    </>,
  );
  const texts = [screen.getByText('Sacola'), screen.getByText('Rua'), screen.getByText('CPF')];
  const fields = [screen.getByLabelText('Rua'), screen.getByLabelText('CPF')];
  for (const { props } of [...texts, ...fields]) expect(props.allowFontScaling).toBe(false);
});
