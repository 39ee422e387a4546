import { NavigationContext } from '@react-navigation/native';
import type { ReactNode } from 'react';

/** For a dialog that shows over whatever screen is open, though one of them holds it. */
export const AboveScreens = ({ children }: { children: ReactNode }) => (
  <NavigationContext value={undefined}>{children}</NavigationContext>
);
