import { StyleSheet, Text } from 'react-native';
import { DotsPagination } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import type { OnboardingScreen } from '../queries/onboardingScreens';

type SceneTextProps = {
  screen: OnboardingScreen | undefined;
  index: number;
  /** One for each scene but the sign-in. */
  numberOfDots: number;
};

export const SceneText = ({ screen, index, numberOfDots }: SceneTextProps) => (
  <>
    <DotsPagination
      numberOfDots={numberOfDots}
      activeDot={index}
      dotStyle={styles.dot}
      activeDotStyle={styles.activeDot}
    />
    <Text accessibilityRole="header" style={styles.title}>
      {screen?.title}
    </Text>
    {screen?.description ? <Text style={styles.description}>{screen.description}</Text> : null}
  </>
);

const { montserratBold, montserratMedium } = tipografy.fontFamilies;

const text = { textAlign: 'center', color: colors.newBrand } as const;

const styles = StyleSheet.create({
  dot: {
    width: normalizeWidPx(10),
    height: normalizeWidPx(3),
    marginHorizontal: normalizeWidPx(2),
    backgroundColor: colors.lightVioletTwo,
  },
  activeDot: { width: normalizeWidPx(24), backgroundColor: colors.newBrand },
  title: {
    ...text,
    marginTop: normalizeWidPx(24),
    fontFamily: montserratBold,
    fontSize: tipografy.sizeTitle02,
    lineHeight: tipografy.sizeTitle02 * 1.35,
  },
  description: {
    ...text,
    marginTop: normalizeWidPx(4),
    fontFamily: montserratMedium,
    fontSize: tipografy.sizeSubTitle,
  },
});
