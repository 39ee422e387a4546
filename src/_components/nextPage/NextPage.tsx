import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { Loader } from '../loader';
import { ReloadLine } from '../reloadLine';

type NextPageProps = {
  isLoading: boolean;
  hasFailed: boolean;
  onReload: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The end of a list that comes page by page. Its height never changes, so that the rows above stay where they are. */
export const NextPage = ({ isLoading, hasFailed, onReload, style }: NextPageProps) => (
  <View style={[styles.area, style]}>
    {isLoading ? (
      <Loader />
    ) : (
      hasFailed && <ReloadLine text="Não foi possível carregar o restante." onReload={onReload} />
    )}
  </View>
);

const styles = StyleSheet.create({
  // High enough that the cart button, which floats above some lists, never covers the last row.
  area: { minHeight: Math.max(80, normalizeWidPx(80)), paddingHorizontal: PAGE_EDGE },
});
