import { Image, type ImageProps } from 'expo-image';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { KeyboardFrame } from '@/_components/keyboardFrame';
import { TarvoLogo } from '@/_components/svg';
import { colors, normalizeWidPx } from '@/config/theme';
import { keyboard } from '@/platform/keyboard';

type SceneWithImageProps = {
  /** Another picture takes the place of the one before as soon as it can be drawn. */
  image?: ImageProps['source'];
  showLogo?: boolean;
  /** The content of the sheet. */
  children: ReactNode;
};

/** A photo over the whole screen and a white sheet at its lower edge. */
export function SceneWithImage({ image, showLogo = true, children }: SceneWithImageProps) {
  return (
    <View style={styles.scene}>
      <Image source={image} accessibilityLabel="" contentFit="cover" transition={400} style={styles.photo} />
      <View style={styles.veil} />
      <KeyboardFrame style={styles.frame} onStartShouldSetResponder={() => true} onResponderRelease={keyboard.dismiss}>
        {showLogo && <TarvoLogo width={normalizeWidPx(152)} height={normalizeWidPx(60)} style={styles.logo} />}
        <Sheet>{children}</Sheet>
      </KeyboardFrame>
    </View>
  );
}

const SHEET_MIN_HEIGHT = normalizeWidPx(244);
const SHEET_CORNERS = 20;

const growth = { transitionProperty: 'height', transitionDuration: 250, transitionTimingFunction: 'ease-out' } as const;

/** White paper at the lower edge, that grows and shrinks with what lies on it. */
function Sheet({ children }: { children: ReactNode }) {
  const [height, setHeight] = useState<number>();
  return (
    <Animated.View style={[styles.sheet, growth, { height }]}>
      <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} style={styles.content}>
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  scene: { flex: 1, backgroundColor: colors.newBrand },
  // It reaches beneath the sheet's rounded corners.
  photo: { position: 'absolute', top: 0, left: 0, right: 0, bottom: SHEET_MIN_HEIGHT - SHEET_CORNERS },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: '#00000066' },
  frame: { flex: 1, justifyContent: 'flex-end' },
  logo: { alignSelf: 'center', marginBottom: normalizeWidPx(40) },
  sheet: {
    overflow: 'hidden',
    borderTopLeftRadius: SHEET_CORNERS,
    borderTopRightRadius: SHEET_CORNERS,
    backgroundColor: colors.white,
  },
  content: { minHeight: SHEET_MIN_HEIGHT, padding: normalizeWidPx(16) },
});
