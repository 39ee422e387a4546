import { useEffect, useRef, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { Touchable, type TouchableProps } from '../touchable';

type ToggleProps = Omit<TouchableProps, 'onPress' | 'children'> & {
  /** Where the switch stands when it first shows; from then on it keeps its own state. */
  active: boolean;
  /** Resolves to false, or rejects, to move the switch back. */
  onTogglePress: (isOn: boolean) => Promise<boolean>;
};

const DURATION = 300;

/** A switch that moves at once, and back again when the change has failed. */
export function Toggle({ active, onTogglePress, ...touchable }: ToggleProps) {
  const [isOn, setIsOn] = useState(active);
  const isBusy = useRef(false);

  const handlePress = async () => {
    if (isBusy.current) return;
    isBusy.current = true;
    setIsOn(!isOn);
    const isKept = await onTogglePress(!isOn).catch(() => false);
    if (!isKept) setIsOn(isOn);
    isBusy.current = false;
  };

  return (
    <Touchable
      accessibilityRole="switch"
      aria-checked={isOn}
      activeOpacity={1}
      hitSlop={8}
      onPress={handlePress}
      {...touchable}
    >
      <SwitchMark isOn={isOn} />
    </Touchable>
  );
}

/** Shows how a switch stands; whatever is around it takes the press. */
export function SwitchMark({ isOn }: { isOn: boolean }) {
  const [position] = useState(() => new Animated.Value(isOn ? 1 : 0));
  useEffect(() => {
    Animated.timing(position, {
      toValue: isOn ? 1 : 0,
      duration: DURATION,
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  }, [isOn, position]);
  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [0, normalizeWidPx(22)] });
  return (
    <View style={[styles.track, isOn && styles.trackOn]}>
      <Animated.View style={[styles.knob, { transform: [{ translateX }] }]} />
    </View>
  );
}

const KNOB = normalizeWidPx(19.7);

const styles = StyleSheet.create({
  track: {
    justifyContent: 'center',
    width: normalizeWidPx(51),
    height: normalizeWidPx(29),
    paddingHorizontal: normalizeWidPx(5),
    borderRadius: normalizeWidPx(30),
    backgroundColor: colors.defaultGray90,
  },
  trackOn: { backgroundColor: colors.brand20 },
  knob: {
    width: KNOB,
    height: KNOB,
    borderRadius: KNOB / 2,
    backgroundColor: colors.white,
    boxShadow: '0px 1px 3px rgba(0, 0, 0, 0.3)',
  },
});
