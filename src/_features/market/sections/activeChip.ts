type ChipState = {
  activeIndex: number;
  /** The title of the first section that stands on the list in full. */
  seenTitle: string;
  /** The list runs on by itself after a fling: chips that lit up one after the other would only flicker. */
  isRunningOn: boolean;
};

export const FIRST_CHIP: ChipState = { activeIndex: 0, seenTitle: '', isRunningOn: false };

export type ListEvent = { type: 'seen'; title?: string } | { type: 'momentumBegin' } | { type: 'momentumEnd' };

function follow(titles: string[], state: ChipState): ChipState {
  const index = state.seenTitle ? titles.indexOf(state.seenTitle) : -1;
  return state.isRunningOn || index < 0 ? state : { ...state, activeIndex: index };
}

/** Which chip is lit after something happened to the list. Of two sections with the same title the first one's is. */
export function nextChip(titles: string[], state: ChipState, event: ListEvent): ChipState {
  if (event.type === 'momentumBegin') return { ...state, isRunningOn: true };
  if (event.type === 'momentumEnd') return follow(titles, { ...state, isRunningOn: false });
  const { title = '' } = event;
  return title === state.seenTitle ? state : follow(titles, { ...state, seenTitle: title });
}
