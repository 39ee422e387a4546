import { StyleSheet } from 'react-native';
import { Picture } from '@/_components';
import { useImageOrDefault } from '@/catalogue/useImageOrDefault';
import { colors } from '@/config/theme';
import type { PlaceRecord } from '@/records';
import { ImgCapaProfile } from '@/services/images';

type PlaceBackgroundImageProps = { place: PlaceRecord };

/** The cover, over which the page scrolls. */
export function PlaceBackgroundImage({ place }: PlaceBackgroundImageProps) {
  const image = useImageOrDefault(place.capa);
  return <Picture priority="high" source={ImgCapaProfile(image?.publicId, image?.version)} style={styles.cover} />;
}

const styles = StyleSheet.create({
  cover: { position: 'absolute', top: 25, width: '100%', height: 300, backgroundColor: colors.white },
});
