import { StyleSheet } from 'react-native';
import { DotsPagination, Text } from '@/_components';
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
    <Text look="title" accessibilityRole="header" style={styles.title}>
      {screen?.title}
    </Text>
    {screen?.description ? (
      <Text face="montserratMedium" color="newBrand" style={styles.description}>
        {screen.description}
      </Text>
    ) : null}
  </>
);

const styles = StyleSheet.create({
  dot: {
    width: normalizeWidPx(10),
    height: normalizeWidPx(3),
    marginHorizontal: normalizeWidPx(2),
    backgroundColor: colors.lightVioletTwo,
  },
  activeDot: { width: normalizeWidPx(24), backgroundColor: colors.newBrand },
  title: {
    textAlign: 'center',
    marginTop: normalizeWidPx(24),
    lineHeight: tipografy.sizeTitle02 * 1.35,
  },
  description: {
    textAlign: 'center',
    marginTop: normalizeWidPx(4),
  },
});
