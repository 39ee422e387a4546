import { StyleSheet, View } from 'react-native';
import { Picture, Text, Touchable } from '@/_components';
import { CashbackBadge } from '@/catalogue/CashbackBadge';
import { useImageOrDefault } from '@/catalogue/useImageOrDefault';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { raiseInitials } from '@/helpers';
import type { ProductCategory } from '@/records';
import { ImgCategoria } from '@/services/images';

type PlaceCategoriesListProps = {
  categorias: ProductCategory[];
  onCategoriaSelect: (categoria: ProductCategory) => void;
};

const COLUMNS = 3;

/** Menu categories, three in a row. One or two in the last row share its width. */
export function PlaceCategoriesList({ categorias, onCategoriaSelect }: PlaceCategoriesListProps) {
  const rows = Array.from({ length: Math.ceil(categorias.length / COLUMNS) }, (_, row) =>
    categorias.slice(row * COLUMNS, (row + 1) * COLUMNS),
  );
  return rows.map((row) => (
    <View key={row[0]?._id} style={styles.row}>
      {row.map((categoria) => (
        <CategoryCell key={categoria._id} categoria={categoria} onPress={() => onCategoriaSelect(categoria)} />
      ))}
    </View>
  ));
}

type CategoryCellProps = { categoria: ProductCategory; onPress: () => void };

function CategoryCell({ categoria, onPress }: CategoryCellProps) {
  const image = useImageOrDefault(categoria.imagem);
  return (
    <Touchable onPress={onPress} style={styles.cell}>
      <View>
        <Picture source={ImgCategoria(image?.publicId, image?.version)} style={styles.picture} />
        {categoria.cashbackAtivo && (
          <View style={styles.badge}>
            <CashbackBadge size={normalizeWidPx(25)} />
          </View>
        )}
      </View>
      <Text look="label" size="sizeMini" numberOfLines={3} style={styles.name}>
        {raiseInitials(categoria.nome)}
      </Text>
    </Touchable>
  );
}

const PICTURE = normalizeWidPx(60);

const styles = StyleSheet.create({
  // Leaves each cell room for "Acompanhamentos" in one line.
  row: { flexDirection: 'row', paddingHorizontal: PAGE_EDGE / 2 },
  cell: {
    flex: 1,
    alignItems: 'center',
    gap: normalizeWidPx(6),
    paddingVertical: normalizeWidPx(10),
  },
  picture: {
    width: PICTURE,
    height: PICTURE,
    borderRadius: PICTURE / 2,
    borderWidth: 1,
    borderColor: colors.lightGrayToBorder,
    backgroundColor: colors.sutil,
  },
  badge: { position: 'absolute', right: 0, bottom: 0 },
  name: { textAlign: 'center' },
});
