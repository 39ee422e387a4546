import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture, Text, Touchable } from '@/_components';
import { Strip, type StripHandle } from '@/catalogue/rowWindow/Strip';
import { colors, normalizeWidPx } from '@/config/theme';
import type { PlaceCategory } from '@/records';
import { ImgCategoria } from '@/services/images';

type SubcategoriesHeaderListProps = {
  subcategories: PlaceCategory[];
  activedIndex: number;
  onItemClick: (index: number) => void;
};

/** The tabs of a category; the active one stands in the middle. */
export function SubcategoriesHeaderList({ subcategories, activedIndex, onItemClick }: SubcategoriesHeaderListProps) {
  const strip = useRef<StripHandle>(null);
  useEffect(() => strip.current?.scrollToIndex(activedIndex), [activedIndex]);
  return (
    <View role="tablist" aria-label="Lista de subcategorias" style={styles.tabs}>
      <Strip
        ref={strip}
        items={subcategories}
        itemWidth={ITEM_WIDTH}
        style={styles.strip}
        renderItem={(category, index) => (
          <SubcategoriesHeaderListItem
            category={category}
            isActive={index === activedIndex}
            onPress={() => onItemClick(index)}
          />
        )}
      />
    </View>
  );
}

type SubcategoriesHeaderListItemProps = { category: PlaceCategory; isActive: boolean; onPress: () => void };

function SubcategoriesHeaderListItem({
  category: { title, image },
  isActive,
  onPress,
}: SubcategoriesHeaderListItemProps) {
  const picture = image?.publicId ? image : undefined;
  return (
    <Touchable
      role="tab"
      aria-selected={isActive}
      aria-label={`Subcategoria ${title}`}
      onPress={onPress}
      style={styles.item}
    >
      <View style={[styles.frame, isActive && styles.activeFrame]}>
        <Picture
          source={ImgCategoria(picture?.publicId, picture?.version, { transparent: true })}
          contentFit="contain"
          style={styles.picture}
        />
      </View>
      <Text look="tiny" color={isActive ? 'brand20' : undefined} numberOfLines={2} style={styles.title}>
        {title.toLowerCase()}
      </Text>
    </Touchable>
  );
}

const ITEM_WIDTH = normalizeWidPx(84);
const FRAME = 58;
const PICTURE = 40;
const TITLE_LINE = normalizeWidPx(13);

const styles = StyleSheet.create({
  tabs: { paddingBottom: 4, borderBottomWidth: 1, borderBottomColor: colors.defaultGray90 },
  strip: { flexGrow: 0, paddingTop: 8 },
  item: { alignItems: 'center', gap: 4, width: ITEM_WIDTH, paddingHorizontal: normalizeWidPx(4) },
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    width: FRAME,
    height: FRAME,
    borderRadius: FRAME / 2,
    borderWidth: StyleSheet.hairlineWidth * 3,
    borderColor: colors.placeholder,
  },
  activeFrame: { borderColor: colors.brand20, backgroundColor: '#9B4DEE24' },
  picture: { width: PICTURE, height: PICTURE, borderRadius: PICTURE / 2 },
  title: { height: 2 * TITLE_LINE, lineHeight: TITLE_LINE, textAlign: 'center' },
});
