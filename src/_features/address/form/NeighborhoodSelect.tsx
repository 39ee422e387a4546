/*
 * Shows the chosen neighbourhood in a line that can't be typed in, and opens a modal list to
 * choose another. The parent owns the value: a press on a row goes through onChange, and the new
 * value comes back as a prop. The component itself keeps only whether the list is open. The list
 * scrolls to the chosen row by computed offsets, so the row styles and the height constants have
 * to agree.
 */
import { useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { BackArrow, InputLine, type InputLineProps, ModalWindow, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { joined } from '@/helpers';
import { NavigationBarComponent } from '@/legacy-components';

type NeighborhoodSelectProps = Pick<
  InputLineProps,
  'label' | 'errorMessage' | 'isError' | 'isLoading' | 'errorColor' | 'labelColor' | 'labelActiveColor' | 'labelStyle'
> & {
  /**
   * Values should be unique, as the first match counts as the chosen one.
   */
  options: NeighborhoodOption[];
  value: string;
  /**
   * Also called when the row that is already chosen is pressed.
   */
  onChange: (value: string, option: NeighborhoodOption) => void;
};

/** Looks like the text fields around it, and opens the list of the city's neighbourhoods. */
export function NeighborhoodSelect({ options, value, onChange, isLoading = false, ...line }: NeighborhoodSelectProps) {
  // Both the back arrow and the modal's own close request reset this without calling onChange.
  const [isOpen, setIsOpen] = useState(false);
  // The comparison is exact, on value and not on label. A value that no option has leaves the line
  // empty, though the parent still holds it; this happens while the options are still on their
  // way.
  const chosen = options.find((option) => option.value === value);

  return (
    <>
      <Touchable
        aria-label={joined(': ', line.label, chosen?.label)}
        aria-expanded={isOpen}
        disabled={isLoading}
        onPress={() => setIsOpen(true)}
      >
        <View aria-hidden pointerEvents="none">
          <InputLine
            // A new key draws the line anew when a first neighbourhood is chosen. While a keyboard is up its label
            // moves with the focus alone, which this line never has.
            key={String(chosen === undefined)}
            {...line}
            value={chosen?.label ?? ''}
            editable={!isLoading}
            tabIndex={-1}
            isLoading={isLoading}
            leftIcon="chevron-right"
            leftIconColor={isLoading ? colors.defaultGray20 : colors.defaultGray70}
          />
        </View>
      </Touchable>
      <ModalWindow visible={isOpen} onRequestClose={() => setIsOpen(false)} aria-label="Selecione o bairro">
        <View style={styles.page}>
          <NeighborhoodList
            options={options}
            chosen={chosen}
            onClose={() => setIsOpen(false)}
            onChoose={(option) => {
              // The parent gets the new value before the list closes.
              onChange(option.value, option);
              setIsOpen(false);
            }}
          />
        </View>
      </ModalWindow>
    </>
  );
}

/**
 * The list takes key as the row's React key, so it must be unique; label is what is shown, and
 * value is what the parent stores.
 */
type NeighborhoodOption = { key: string; label: string; value: string };
type NeighborhoodListProps = {
  options: NeighborhoodOption[];
  chosen: NeighborhoodOption | undefined;
  onChoose: (option: NeighborhoodOption) => void;
  onClose: () => void;
};

/** Milliseconds in which the list slides in: it scrolls afterwards. */
const SCROLL_DELAY = 300;

/**
 * Each row reports its height in advance through getItemLayout. That is what lets scrollToIndex
 * reach a row that hasn't been drawn yet.
 */
function NeighborhoodList({ options, chosen, onChoose, onClose }: NeighborhoodListProps) {
  const list = useRef<FlatList<NeighborhoodOption>>(null);
  // A ref keeps the index from the first render, so a later choice doesn't move the list. It is -1
  // when nothing is chosen.
  const chosenAtOpening = useRef(chosen ? options.indexOf(chosen) : -1);

  useEffect(() => {
    const index = chosenAtOpening.current;
    // scrollToIndex fails on a negative index, so without a choice the list stays at its top.
    if (index < 0) return;
    // A viewPosition of 0.5 puts the row in the middle of the list.
    const timer = setTimeout(() => list.current?.scrollToIndex({ index, viewPosition: 0.5 }), SCROLL_DELAY);
    // A list closed before the delay is over must not scroll any more.
    return () => clearTimeout(timer);
  }, []);

  return (
    <SafeAreaView style={styles.openList}>
      <NavigationBarComponent
        title="Selecione o bairro"
        left={<BackArrow color={colors.white} size={normalizeWidPx(18)} onPress={onClose} style={styles.back} />}
      />
      <FlatList
        ref={list}
        data={options}
        getItemLayout={(_, index) => ({
          index,
          length: NEIGHBORHOOD_ITEM_HEIGHT_WITH_MARGIN,
          offset: index * NEIGHBORHOOD_ITEM_HEIGHT_WITH_MARGIN,
        })}
        style={styles.list}
        renderItem={({ item }) => {
          // Comparing by identity works because chosen was taken from this same options array.
          const isChosen = item === chosen;
          return (
            <Touchable
              accessibilityRole="radio"
              aria-checked={isChosen}
              hitSlop={{ top: MARGIN / 2, bottom: MARGIN / 2 }}
              onPress={() => onChoose(item)}
              style={[styles.row, isChosen && styles.chosenRow]}
            >
              <Text
                face={isChosen ? 'montserratBold' : 'montserratMedium'}
                size="sizeBody"
                color={isChosen ? 'newBrand' : 'defaultGray70'}
                numberOfLines={1}
              >
                {item.label}
              </Text>
            </Touchable>
          );
        }}
      />
    </SafeAreaView>
  );
}

/** Every row has the same height, so that the list can open at any of them without drawing those before it. */
const NEIGHBORHOOD_ITEM_HEIGHT = normalizeWidPx(42);
/**
 * Serves as the space above each row and, halved, as its hitSlop: neighbouring rows each take 5 of
 * the 10 between them, so a press in the gap still hits one.
 */
const MARGIN = normalizeWidPx(10);
/**
 * With a scale of 1 this is 42 + 10 = 52, and row 20 starts at 1040. Separators or padding above
 * the rows would make these offsets wrong.
 */
const NEIGHBORHOOD_ITEM_HEIGHT_WITH_MARGIN = NEIGHBORHOOD_ITEM_HEIGHT + MARGIN;

/**
 * The border counts within a row's fixed height, so the thicker one of the chosen row doesn't
 * shift the rows below.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  openList: { flex: 1, backgroundColor: colors.brand20 },
  back: { marginLeft: 4 },
  list: { flex: 1, backgroundColor: colors.white },
  row: {
    justifyContent: 'center',
    height: NEIGHBORHOOD_ITEM_HEIGHT,
    marginTop: MARGIN,
    marginHorizontal: PAGE_EDGE,
    paddingHorizontal: normalizeWidPx(12),
    borderWidth: 1,
    borderColor: colors.defaultGray10,
    borderRadius: normalizeWidPx(8),
  },
  chosenRow: { borderWidth: 2, borderColor: colors.newBrand },
});
