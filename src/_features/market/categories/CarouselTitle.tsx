import { StyleSheet, View } from 'react-native';
import { Text, Touchable } from '@/_components';
import { normalizeWidPx } from '@/config/theme';

type CarouselTitleProps = {
  boldTitle: string;
  regularTitle?: string;
  subtitle?: string;
  /** Offers "ver mais". */
  handleSeeMorePress?: () => void;
};

/** Stands above a strip or a grid of categories. */
export const CarouselTitle = ({ boldTitle, regularTitle, subtitle, handleSeeMorePress }: CarouselTitleProps) => (
  <View style={styles.block}>
    <View style={styles.row}>
      <Text role="heading" look="title" numberOfLines={1} style={styles.title}>
        {boldTitle}
        {regularTitle && <Text face="montserratRegular"> {regularTitle}</Text>}
      </Text>
      {handleSeeMorePress && (
        <Touchable hitSlop={14} onPress={handleSeeMorePress}>
          <Text look="label" face="montserratBold" color="newBrand">
            ver mais
          </Text>
        </Touchable>
      )}
    </View>
    {subtitle && <Text look="small">{subtitle}</Text>}
  </View>
);

const styles = StyleSheet.create({
  block: { gap: normalizeWidPx(2), paddingVertical: normalizeWidPx(8), paddingHorizontal: normalizeWidPx(16) },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(12) },
  title: { flex: 1 },
});
