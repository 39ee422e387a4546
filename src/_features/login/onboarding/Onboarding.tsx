import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, GestureHandlerRootView, usePanGesture } from 'react-native-gesture-handler';
import Animated, { Easing, FadeIn, FadeOut } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { BackArrow, DotsPagination, Icon, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx, tipografy, WIDTH_SCREEN } from '@/config/theme';
import { backKey } from '@/platform/backKey';
import {
  DEFAULT_ONBOARDING_SCREENS,
  type OnboardingScreen,
  pictureOf,
  useGetOnboardingScreens,
} from '../queries/onboardingScreens';
import { SceneWithImage } from '../scene/SceneWithImage';
import { SignIn } from '../signIn/SignIn';
import { useScreenBackKey } from '../useScreenBackKey';
import { sceneAfterSwipe } from './swipe';

const FADE = 400;
// The old text is nearly gone when the new one can be read.
const appear = FadeIn.duration(FADE).easing(Easing.bezier(0.6, 0, 0.8, 0.4));
const vanish = FadeOut.duration(FADE).easing(Easing.bezier(0.2, 0.6, 0.4, 1));

/** What the app is about, in a few photos; the last one is the sign-in. */
export function Onboarding() {
  const { data: screens = DEFAULT_ONBOARDING_SCREENS } = useGetOnboardingScreens();
  const [activedIndex, setActivedIndex] = useState(0);
  const [isInsertingNumber, setIsInsertingNumber] = useState(false);
  const lastIndex = screens.length - 1;
  // The server's list may arrive at any moment, shorter or longer. A person who is typing their number stays on the
  // last scene, the sign-in.
  const index = isInsertingNumber ? lastIndex : Math.min(activedIndex, lastIndex);

  const goTo = (scene: number) => {
    setActivedIndex(scene);
    setIsInsertingNumber(false);
  };

  useScreenBackKey(() => {
    if (index === 0) backKey.exitApp();
    else goTo(index - 1);
    return true;
  });

  const swipe = usePanGesture({
    enabled: !isInsertingNumber,
    activeOffsetX: [-10, 10],
    onDeactivate({ translationX }) {
      'worklet';
      const scene = sceneAfterSwipe({ travel: translationX / WIDTH_SCREEN, index, lastIndex });
      if (scene !== index) scheduleOnRN(goTo, scene);
    },
  });

  return (
    <GestureHandlerRootView>
      <GestureDetector gesture={swipe}>
        <View style={styles.screen}>
          <SceneWithImage image={pictureOf(screens[index])} showLogo={!isInsertingNumber}>
            {index === lastIndex ? (
              <Animated.View key="signIn" entering={appear} exiting={vanish} style={styles.signIn}>
                <SignIn onChangeInsertingNumber={setIsInsertingNumber} />
              </Animated.View>
            ) : (
              <>
                <Animated.View key={index} entering={appear} exiting={vanish}>
                  <SceneText screen={screens[index]} index={index} numberOfDots={lastIndex} />
                </Animated.View>
                <Touchable aria-label="Continuar" onPress={() => goTo(index + 1)} style={styles.continue}>
                  <Icon name="arrow-forward-ios" size={18} color={colors.white} />
                </Touchable>
              </>
            )}
          </SceneWithImage>
          {index > 0 && (
            <BackArrow
              size={18}
              color={colors.white}
              onPress={() => goTo(index - 1)}
              style={[styles.control, styles.back]}
              iconStyle={styles.overPhoto}
            />
          )}
          {index < lastIndex - 1 && (
            <Touchable onPress={() => goTo(lastIndex)} style={[styles.control, styles.skip]}>
              <Text look="name" color="white" style={styles.overPhoto}>
                pular
              </Text>
            </Touchable>
          )}
        </View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

const CONTINUE_SIZE = normalizeWidPx(52);

type SceneTextProps = {
  screen: OnboardingScreen | undefined;
  index: number;
  /** One for each scene but the sign-in. */
  numberOfDots: number;
};

const SceneText = ({ screen, index, numberOfDots }: SceneTextProps) => (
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
  screen: { flex: 1 },
  signIn: { flexGrow: 1 },
  continue: {
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'flex-end',
    width: CONTINUE_SIZE,
    height: CONTINUE_SIZE,
    marginTop: 'auto',
    borderRadius: CONTINUE_SIZE / 2,
    backgroundColor: colors.newBrand,
  },
  control: {
    position: 'absolute',
    top: normalizeWidPx(16),
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 44,
    minHeight: 44,
  },
  back: { left: normalizeWidPx(8) },
  skip: { right: normalizeWidPx(8), paddingHorizontal: normalizeWidPx(8) },
  // Keeps the text readable where the photo is bright.
  overPhoto: { textShadowColor: 'rgba(0, 0, 0, 0.6)', textShadowRadius: 8 },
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
