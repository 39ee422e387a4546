import { useEffect, useRef } from 'react';
import { Platform, type PointerEvent } from 'react-native';
import { useInterval } from '@/services/hooks';

const REPEAT_EVERY = 100;

type Steps = { minus?: () => void; plus?: () => void };

/** The press handlers of a minus and a plus button that repeat while they are held. */
export function useHeldSteps(steps: Steps, isHoldingOff: boolean) {
  const { createSetInterval, clearSetInterval } = useInterval();
  // Each repeated step calls the owner's latest action, which knows the quantity that the step before has left.
  const latest = useRef(steps);

  useEffect(() => {
    latest.current = steps;
  });

  const handlersOf = (step: keyof Steps) => ({
    onPress: steps[step],
    ...(!isHoldingOff && {
      onLongPress: () => createSetInterval(() => latest.current[step]?.(), REPEAT_EVERY),
      onPressOut: () => clearSetInterval(),
      ...(Platform.OS === 'web' && { onPointerDown: letGoOfPointer, onPointerLeave: () => clearSetInterval() }),
    }),
  });

  return { minus: handlersOf('minus'), plus: handlersOf('plus') };
}

/** A browser ties a finger to the element that it came down on, and tells nobody when it slides off. */
function letGoOfPointer({ target, nativeEvent }: PointerEvent): void {
  (target as unknown as Element).releasePointerCapture(nativeEvent.pointerId);
}
