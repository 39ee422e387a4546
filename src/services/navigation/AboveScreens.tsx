import { NavigationContext } from '@react-navigation/native';
import type { ReactNode } from 'react';

/** For a dialog that belongs to one screen, but shows over whatever screen is open. */
export const AboveScreens = ({ children }: { children: ReactNode }) => (
  <NavigationContext value={undefined}>{children}</NavigationContext>
);
