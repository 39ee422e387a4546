/*
 * Draws three parts of the address form: the summary, the box for an address without number and
 * the choice of a place type. They keep no state of their own: values come in as props and presses
 * go out through callbacks, so a press shows only after the parent passes new props. The summary
 * shortens its texts by length before they are drawn, and the line limits catch what is still too
 * long.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { InputCheckbox } from '@/_components/inputCheckbox';
import { colors, normalizeWidPx } from '@/config/theme';
import { capitalizeFirstLetter, joined } from '@/helpers';
import type { Municipio, PlaceAddressType } from '@/records';
import { ADDRESS_TYPE_ICONS, ADDRESS_TYPE_LABELS, ENUM_PLACE_ADDRESS_TYPE } from '../card/addressTypes';
import { maskPostalCode, shortenMiddle, titleCase } from '../helpers/addressTexts';
import type { FormValues } from './addressRules';

type AddressSummaryProps = { values: FormValues; municipio: Pick<Municipio, 'nome' | 'uf'> };

/** How much of a street fits into two lines, and of the rest into one. */
const STREET_LENGTH = 70;
/**
 * Counted in characters. The last third, 17 of the 52, is taken from the end of the text, which is
 * where the postal code stands, so a long neighbourhood does not push it out.
 */
const AREA_LENGTH = 52;

/** The address as it stands, above the fields that change it. */
export function AddressSummary({ values, municipio: { nome, uf } }: AddressSummaryProps) {
  const city = joined(' - ', capitalizeFirstLetter(nome), uf);
  // The city and state stay outside titleCase, which would write a two-letter "BA" as "ba".
  const area = joined(', ', titleCase(values.neighborhood), city, maskPostalCode(values.postalCode));
  return (
    <View style={styles.summary}>
      <Text look="name" size="sizeTitle01" numberOfLines={2}>
        {shortenMiddle(values.street, STREET_LENGTH)}
      </Text>
      <Text look="small" numberOfLines={1}>
        {shortenMiddle(area, AREA_LENGTH)}
      </Text>
    </View>
  );
}

type WithoutNumberBoxProps = { isWithoutNumber: boolean; onToggle: () => void };

/**
 * The words lie outside the checkbox, so they get a press area of their own with the same
 * callback. They are hidden from screen readers because the checkbox already carries that name and
 * would otherwise be announced twice.
 */
export const WithoutNumberBox = ({ isWithoutNumber, onToggle }: WithoutNumberBoxProps) => (
  <View style={styles.row}>
    <InputCheckbox aria-label="Sem número" size="sm" selected={isWithoutNumber} onPress={onToggle} />
    <Touchable aria-hidden focusable={false} hitSlop={{ top: 12, bottom: 12 }} onPress={onToggle}>
      <Text look="label">Sem número</Text>
    </Touchable>
  </View>
);

type PlaceTypeChoiceProps = { value: PlaceAddressType; onChange: (type: PlaceAddressType) => void };

/**
 * The buttons come from the enum, so a new place type appears here by itself and needs its entry
 * among the icons and the labels.
 */
export const PlaceTypeChoice = ({ value, onChange }: PlaceTypeChoiceProps) => (
  <View accessibilityRole="radiogroup" aria-label="Favoritar como" style={styles.choice}>
    <Text look="small">Favoritar como</Text>
    <View style={styles.types}>
      {Object.values(ENUM_PLACE_ADDRESS_TYPE).map((type) => {
        // This is the name of a theme colour: the text takes the name itself, while the border and
        // the icon need the value looked up in `colors`.
        const color = type === value ? 'newBrand' : 'defaultGray20';
        return (
          <Touchable
            key={type}
            accessibilityRole="radio"
            aria-checked={type === value}
            onPress={() => onChange(type)}
            style={[styles.type, { borderColor: colors[color] }]}
          >
            <Icon name={ADDRESS_TYPE_ICONS[type]} size={normalizeWidPx(18)} color={colors[color]} />
            <Text look="name" size="sizeMiniBody" numberOfLines={1} color={color}>
              {ADDRESS_TYPE_LABELS[type]}
            </Text>
          </Touchable>
        );
      })}
    </View>
  </View>
);

const styles = StyleSheet.create({
  summary: { gap: normalizeWidPx(4), marginBottom: normalizeWidPx(16) },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(6) },
  choice: { gap: normalizeWidPx(8), marginVertical: normalizeWidPx(8) },
  types: { flexDirection: 'row', gap: normalizeWidPx(8) },
  type: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(6),
    minHeight: 44,
    borderWidth: 1,
    borderRadius: normalizeWidPx(22),
  },
});
