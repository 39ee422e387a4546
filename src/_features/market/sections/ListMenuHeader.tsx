import {
  type ComponentRef,
  memo,
  type Ref,
  useDeferredValue,
  useEffect,
  useImperativeHandle,
  useReducer,
  useRef,
  useState,
} from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text, Touchable } from '@/_components';
import { colors, normalizeWidPx, WIDTH_SCREEN } from '@/config/theme';
import { FIRST_CHIP, type ListEvent, nextChip } from './activeChip';

export type ListMenuHeaderHandle = {
  /** The list has moved to that offset. */
  onParentFlatListScroll: (offset: number) => void;
  onParentFlatListEvent: (event: ListEvent) => void;
};

type ListMenuHeaderProps = {
  ref: Ref<ListMenuHeaderHandle>;
  titles: string[];
  /** The menu stays away until the list has moved further than that. */
  visibilityOffset: number;
  handleListMenuHeaderItemPress: (index: number) => void;
  seeAllItemsTitle: string;
  handleSeeAllItemsPress: () => void;
};

const NONE: string[] = [];

/** The titles of a list's sections as chips, of which the one being read is lit. */
export function ListMenuHeader({
  ref,
  titles,
  visibilityOffset,
  handleListMenuHeaderItemPress,
  seeAllItemsTitle,
  handleSeeAllItemsPress,
}: ListMenuHeaderProps) {
  const [isVisible, setIsVisible] = useState(false);
  const [{ activeIndex }, onParentFlatListEvent] = useReducer(
    (state: typeof FIRST_CHIP, event: ListEvent) => nextChip(titles, state, event),
    FIRST_CHIP,
  );
  useImperativeHandle(ref, () => ({
    onParentFlatListScroll: (offset) => setIsVisible(offset > visibilityOffset),
    onParentFlatListEvent,
  }));

  // Deferred, so that a hundred chips that nobody sees yet do not hold up the page.
  const drawnTitles = useDeferredValue(titles, NONE);
  const scrollView = useRef<ComponentRef<typeof ScrollView>>(null);
  const row = useRef<ComponentRef<typeof View>>(null);
  const activeChip = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => {
    if (!isVisible) return;
    // Waits until the list rests on a section: while it passes by, chips would be measured and moved all the time.
    const timer = setTimeout(() => {
      if (!row.current) return;
      activeChip.current?.measureLayout(row.current, (x) => scrollView.current?.scrollTo({ x }));
    }, SETTLED);
    return () => clearTimeout(timer);
  }, [activeIndex, isVisible]);

  return (
    <View style={[styles.menu, !isVisible && styles.hidden]}>
      <ScrollView
        ref={scrollView}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <View ref={row} role="tablist" aria-label="Categorias" style={styles.row}>
          {drawnTitles.map((title, index) => (
            <ListMenuItem
              key={index}
              ref={index === activeIndex ? activeChip : undefined}
              itemName={title}
              index={index}
              isActive={index === activeIndex}
              onPress={handleListMenuHeaderItemPress}
            />
          ))}
          <Touchable onPress={handleSeeAllItemsPress} hitSlop={SLOP} style={styles.chip}>
            <Text look="label" face="montserratSemiBold" color="newBrandRed">
              {seeAllItemsTitle}
            </Text>
          </Touchable>
        </View>
      </ScrollView>
    </View>
  );
}

type ListMenuItemProps = {
  ref?: Ref<ComponentRef<typeof View>>;
  itemName: string;
  index: number;
  isActive: boolean;
  onPress: (index: number) => void;
};

/** `memo` draws only the two chips that change, of a hundred. */
const ListMenuItem = memo(({ ref, itemName, index, isActive, onPress }: ListMenuItemProps) => (
  <Touchable
    ref={ref}
    role="tab"
    aria-selected={isActive}
    hitSlop={SLOP}
    onPress={() => onPress(index)}
    style={[styles.chip, isActive && styles.activeChip]}
  >
    <Text look="label" face="montserratSemiBold" color={isActive ? 'white' : 'defaultGray70'}>
      {itemName.toLowerCase()}
    </Text>
  </Touchable>
));

export const LIST_MENU_HEIGHT = normalizeWidPx(60);
const SETTLED = 200;
const MARGIN = normalizeWidPx(16);
const CHIP_HEIGHT = normalizeWidPx(34);
const SLOP = { top: 8, bottom: 8 };

const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    height: LIST_MENU_HEIGHT,
    backgroundColor: colors.white,
    boxShadow: '0px 2px 4px rgba(0, 0, 0, 0.1)',
  },
  hidden: { display: 'none' },
  content: { minWidth: WIDTH_SCREEN, paddingHorizontal: MARGIN },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(8) },
  chip: {
    justifyContent: 'center',
    height: CHIP_HEIGHT,
    paddingHorizontal: normalizeWidPx(14),
    borderRadius: CHIP_HEIGHT / 2,
    backgroundColor: colors.sutil,
  },
  activeChip: { backgroundColor: colors.brand20 },
});
