/*
 * Loads the player on demand and lets it draw an SVG into a plain `View`. One effect keeps the
 * latest callbacks in a ref, the other creates the player and destroys it when its inputs change
 * or the component goes.
 */
import type { AnimationItem } from 'lottie-web';
import { type ComponentRef, useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { AnimationProps } from './types';

/** Plays a Lottie document, so large that it covers its area. The player is fetched with the first animation. */
export function Animation({
  source,
  autoPlay = false,
  loop = true,
  onAnimationLoaded,
  onAnimationFinish,
  style,
  testID,
}: AnimationProps) {
  const area = useRef<ComponentRef<typeof View>>(null);
  const handlers = useRef({ onAnimationLoaded, onAnimationFinish });

  // Runs after every render, so the player's listeners reach the current callbacks and a new
  // callback does not restart the animation.
  useEffect(() => {
    handlers.current = { onAnimationLoaded, onAnimationFinish };
  });

  useEffect(() => {
    if (typeof document === 'undefined') {
      return;
    }
    let player: AnimationItem | undefined;
    let isGone = false;
    import('lottie-web/build/player/lottie_light').then(({ default: lottie }) => {
      // The component may unmount, or get another source, before the import resolves; a player
      // created then would never be destroyed.
      if (isGone) {
        return;
      }
      player = lottie.loadAnimation({
        container: area.current as unknown as Element,
        // The player writes into the document that it is given.
        animationData: structuredClone(source),
        autoplay: autoPlay,
        loop,
        renderer: 'svg',
        rendererSettings: { preserveAspectRatio: 'xMidYMid slice' },
      });
      player.addEventListener('DOMLoaded', () => handlers.current.onAnimationLoaded?.());
      player.addEventListener('complete', () => handlers.current.onAnimationFinish?.());
    });
    return () => {
      isGone = true;
      player?.destroy();
    };
  }, [source, autoPlay, loop]);

  return <View ref={area} style={style} testID={testID} />;
}
