import { useIsFocused } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { LateBlock } from '@/catalogue/LateBlock';

/**
 * A part of a place's page that may arrive later than those below it. It may also move them while another screen is on
 * show.
 */
export function LatePart({ canMove, ...part }: ComponentProps<typeof LateBlock>) {
  const isOnShow = useIsFocused();
  return <LateBlock {...part} canMove={canMove || !isOnShow} />;
}
