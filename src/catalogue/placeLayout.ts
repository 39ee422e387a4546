import { sameNames } from '@/helpers/sameNames';
import type { PlaceRecord } from '@/records';

/** A food menu, or a market's catalogue in one of its two forms. */
export const ENUM_PLACE_LAYOUT = sameNames('FOOD_A', 'UNIQUE_BASE_A', 'UNIQUE_BASE_B');

export type PlaceLayout = keyof typeof ENUM_PLACE_LAYOUT;

/** The feedback prompts that ask about a market's layout. */
export const ENUM_PLACE_METRIC_NAME = sameNames('UNIQUE_BASE_LAYOUT_A', 'UNIQUE_BASE_LAYOUT_B');

type LayoutHints = {
  /** `hints.placeLayout` of the signed-in person; a guest has none. */
  userHint?: string;
  isUniqueBaseActive?: boolean;
  /** `hints.layout` of the place. */
  placeLayout?: PlaceRecord['hints']['layout'];
};

/** A market shows its new form only where both the person's hints and the place's ask for it. */
export function getPlaceLayout({ userHint, isUniqueBaseActive, placeLayout }: LayoutHints): {
  layout: PlaceLayout;
  isNewUniqueBaseLayout: boolean;
} {
  if (!isUniqueBaseActive) return { layout: ENUM_PLACE_LAYOUT.FOOD_A, isNewUniqueBaseLayout: false };
  const { UNIQUE_BASE_A, UNIQUE_BASE_B } = ENUM_PLACE_LAYOUT;
  const isNewUniqueBaseLayout = userHint === UNIQUE_BASE_B && placeLayout === UNIQUE_BASE_B;
  return { layout: isNewUniqueBaseLayout ? UNIQUE_BASE_B : UNIQUE_BASE_A, isNewUniqueBaseLayout };
}
