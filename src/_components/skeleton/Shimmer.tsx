import { createContext } from 'react';
import type { ViewProps } from 'react-native';
import { ShimmeringView, useShimmer } from './useShimmer';

export const InsideShimmer = createContext(false);

/**
 * Skeletons in here breathe as one picture: animated one by one, a screen full of them would cost a phone more than the
 * screen that it stands for.
 */
export function Shimmer({ style, children, ...rest }: ViewProps) {
  const shimmer = useShimmer();
  return (
    <ShimmeringView aria-hidden needsOffscreenAlphaCompositing {...rest} style={[style, shimmer]}>
      {children && <InsideShimmer value={true}>{children}</InsideShimmer>}
    </ShimmeringView>
  );
}
