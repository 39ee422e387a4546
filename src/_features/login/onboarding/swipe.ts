const TRAVEL_OF_A_SWIPE = 0.3;

type Swipe = {
  /** How far the finger went to the right, as a share of the window's width. */
  travel: number;
  index: number;
  lastIndex: number;
};

/** The scene on show after the finger was lifted. Runs on the thread that follows the finger. */
export function sceneAfterSwipe({ travel, index, lastIndex }: Swipe): number {
  'worklet';
  if (travel >= TRAVEL_OF_A_SWIPE) return Math.max(0, index - 1);
  if (travel <= -TRAVEL_OF_A_SWIPE) return Math.min(lastIndex, index + 1);
  return index;
}
