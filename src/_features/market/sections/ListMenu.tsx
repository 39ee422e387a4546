import { type ComponentProps, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { RowWindow, type RowWindowHandle } from '@/catalogue/rowWindow/RowWindow';
import { LIST_MENU_HEIGHT, ListMenuHeader, type ListMenuHeaderHandle } from './ListMenuHeader';

type ListMenuProps<Section> = Omit<ComponentProps<typeof RowWindow<Section>>, 'ref'> & {
  /** How far the list has to move until the menu shows. */
  menuHeaderVisibilityOffset: number;
  /** The name of the last chip, which leads elsewhere. */
  seeAllItemsTitle: string;
  handleSeeAllItemsPress: () => void;
};

/** A list of sections, and over its upper edge a menu of them that follows what is being read. */
export function ListMenu<Section extends { title: string }>({
  menuHeaderVisibilityOffset,
  seeAllItemsTitle,
  handleSeeAllItemsPress,
  onScroll,
  ...list
}: ListMenuProps<Section>) {
  const rows = useRef<RowWindowHandle>(null);
  const menu = useRef<ListMenuHeaderHandle>(null);
  return (
    <View style={styles.area}>
      <RowWindow
        {...list}
        ref={rows}
        onScroll={(event) => {
          menu.current?.onParentFlatListScroll(event.nativeEvent.contentOffset.y);
          onScroll?.(event);
        }}
        onViewableItemsChanged={([section]) =>
          menu.current?.onParentFlatListEvent({ type: 'seen', title: section?.title })
        }
        onMomentumScrollBegin={() => menu.current?.onParentFlatListEvent({ type: 'momentumBegin' })}
        onMomentumScrollEnd={() => menu.current?.onParentFlatListEvent({ type: 'momentumEnd' })}
      />
      {list.items.length > 0 && (
        <ListMenuHeader
          ref={menu}
          titles={list.items.map(({ title }) => title)}
          visibilityOffset={menuHeaderVisibilityOffset}
          handleListMenuHeaderItemPress={(index) =>
            rows.current?.scrollToIndex({ index, viewOffset: LIST_MENU_HEIGHT, animated: false })
          }
          seeAllItemsTitle={seeAllItemsTitle}
          handleSeeAllItemsPress={handleSeeAllItemsPress}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
