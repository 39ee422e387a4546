import { StyleSheet } from 'react-native';
import { Picture, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import type { CdnImage } from '@/records';
import { ImgPlaceCategoria } from '@/services/images';

type RoundEntryProps = { name: string; picture?: CdnImage | null; onPress: () => void };

export function RoundEntry({ name, picture, onPress }: RoundEntryProps) {
  return (
    <Touchable onPress={onPress} style={styles.entry}>
      <Picture source={ImgPlaceCategoria(picture?.publicId, picture?.version)} style={styles.picture} />
      <Text look="tiny" numberOfLines={2} style={styles.name}>
        {name}
      </Text>
    </Touchable>
  );
}

const PICTURE = normalizeWidPx(60);
const LINE = normalizeWidPx(13);

/** With the skeleton's 70 this is as high as a loaded entry. */
export const ROUND_ENTRY_NAME_HEIGHT = PICTURE + 2.5 * LINE - normalizeWidPx(70);

const styles = StyleSheet.create({
  entry: { alignItems: 'center', gap: LINE / 2, width: normalizeWidPx(72) },
  picture: {
    width: PICTURE,
    height: PICTURE,
    borderRadius: PICTURE / 2,
    borderWidth: 1,
    borderColor: colors.lightGrayToBorder,
    backgroundColor: colors.sutil,
  },
  name: {
    height: 2 * LINE,
    lineHeight: LINE,
    textAlign: 'center',
  },
});
