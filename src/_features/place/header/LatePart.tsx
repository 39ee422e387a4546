import { useIsFocused } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { LateBlock } from '@/catalogue/LateBlock';

/** A part of a place's page that may come after what stands below it. It can take its place while the person is elsewhere. */
export function LatePart({ canMove, ...part }: ComponentProps<typeof LateBlock>) {
  const isOnShow = useIsFocused();
  return <LateBlock {...part} canMove={canMove || !isOnShow} />;
}
