/*
 * Offers the address types as a row of radio buttons, drawn from the enum with an icon and a label
 * each. The parent holds the value, and a press only reports the type through onChange.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import type { PlaceAddressType } from '@/records';
import { ADDRESS_TYPE_ICONS, ADDRESS_TYPE_LABELS, ENUM_PLACE_ADDRESS_TYPE } from '../card/addressTypes';

/**
 * There is no empty choice: pressing the chosen type reports it again and doesn't clear it.
 */
type PlaceTypeChoiceProps = { value: PlaceAddressType; onChange: (type: PlaceAddressType) => void };

/**
 * A new type in the enum gets a button by itself, but needs its entry in both the icon and the
 * label table.
 */
export const PlaceTypeChoice = ({ value, onChange }: PlaceTypeChoiceProps) => (
  <View accessibilityRole="radiogroup" aria-label="Favoritar como" style={styles.choice}>
    <Text look="small">Favoritar como</Text>
    <View style={styles.types}>
      {Object.values(ENUM_PLACE_ADDRESS_TYPE).map((type) => {
        // This is a colour's name, not its value: Text takes the name, while the border and the
        // icon look it up in colors.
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

/**
 * Each type takes an equal share of the width, so a long label is cut to one line. minHeight lets
 * a button grow with larger text.
 */
const styles = StyleSheet.create({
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
