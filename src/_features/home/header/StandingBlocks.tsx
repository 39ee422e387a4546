import { type ComponentProps, type ReactElement, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LateBlock } from '@/catalogue/LateBlock';
import { normalizeWidPx } from '@/config/theme';
import { arePicturesDrawnAside, pictures } from '@/platform/pictures';
import { useIsScreenDrawn } from '@/services/hooks';

export type Block = { isReady: boolean; isLoading: boolean };

/** In the order in which they stand. */
type Blocks<Name extends string> = Record<Name, Block>;

/** Milliseconds that a block is waited for. */
const PATIENCE = 5000;
/** How many blocks fill the screen below the categories. */
const FILLING = 3;

/** The same list for as long as it holds the same names: the home is not drawn anew for each reply that changes none. */
const useNames = <Name extends string>(names: Name[]): Name[] => useMemo(() => names, [names.join()]);

/**
 * Blocks come on show from the top down, each once all those above it have loaded, so that none is pushed away. The
 * places come last. Blocks below the first screen wait until that one has its pictures, or until somebody scrolls.
 */
export function useStandingBlocks<Name extends string>(
  blocks: Blocks<Name>,
  arePlacesLoading: boolean,
  isScrolled: boolean,
) {
  const [isComplete, setIsComplete] = useState(false);
  const [isFirstScreenDrawn, setIsFirstScreenDrawn] = useState(arePicturesDrawnAside);
  const names = Object.keys(blocks) as Name[];
  const awaited = names.findIndex((name) => blocks[name].isLoading && !blocks[name].isReady);
  const known = awaited < 0 ? names : names.slice(0, awaited);
  const lastOnScreen = known.filter((name) => blocks[name].isReady)[FILLING - 1];
  const isKnown = awaited < 0 && !arePlacesLoading;
  const isScreenFull = isKnown || lastOnScreen !== undefined;
  const isWaitingForPictures = !isFirstScreenDrawn && !isScrolled;
  if (isKnown && !isWaitingForPictures && !isComplete) setIsComplete(true);

  useEffect(() => {
    const timer = setTimeout(() => setIsComplete(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    if (isScreenFull && !isFirstScreenDrawn) pictures.stand().then(() => setIsFirstScreenDrawn(true));
  }, [isScreenFull, isFirstScreenDrawn]);

  const isCut = isWaitingForPictures && lastOnScreen !== undefined;
  const inTurn = isCut ? known.slice(0, known.indexOf(lastOnScreen) + 1) : known;
  const standing = useNames(isComplete ? names : inTurn);
  const ready = useNames(standing.filter((name) => blocks[name].isReady));
  return { isComplete, isScreenFull, standing, ready };
}

/** How many blocks can be seen before anybody scrolls. */
const SEEN = 2;

type StandingBlocksProps<Name extends string> = {
  /** The blocks that may show, since all those above them have loaded. */
  standing: Name[];
  /** Those of them that have something to show. */
  ready: Name[];
  content: Record<Name, ReactElement>;
  /** The home is off the screen, or is being reloaded: a late block may push others away. */
  canMove: boolean;
  /** The person has scrolled. No empty space stands for a block then: it would change its height in their sight. */
  isScrolled: boolean;
};

export function StandingBlocks<Name extends string>({
  standing,
  ready,
  content,
  canMove,
  isScrolled,
}: StandingBlocksProps<Name>) {
  const onScreen = ready.slice(0, SEEN);
  return standing.map((name) => (
    <StandingBlock
      key={name}
      isReady={ready.includes(name)}
      canMove={canMove}
      isBelowScreen={!isScrolled && !onScreen.includes(name)}
    >
      {content[name]}
    </StandingBlock>
  ));
}

/** The height of most blocks, roughly. */
const BLOCK_HEIGHT = normalizeWidPx(200);

type StandingBlockProps = ComponentProps<typeof LateBlock> & {
  /** An empty space stands for the block until the first screen has its pictures. */
  isBelowScreen: boolean;
};

function StandingBlock({ isBelowScreen, children, ...block }: StandingBlockProps) {
  // `useIsScreenDrawn` begins with false in every new component. Called here, and not within the late block, it is true
  // by the time that a late block is ready: that one takes its own height at once.
  const isScreenDrawn = useIsScreenDrawn();
  return <LateBlock {...block}>{isBelowScreen && !isScreenDrawn ? <View style={styles.room} /> : children}</LateBlock>;
}

const styles = StyleSheet.create({ room: { height: BLOCK_HEIGHT } });
