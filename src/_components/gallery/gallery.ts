import type { ReactNode } from 'react';
import { controls } from './controls';
import { dialogs } from './dialogs';
import { drawings } from './drawings';
import { inputs } from './inputs';
import { legacy } from './legacy';
import { pages } from './pages';
import { texts } from './texts';

/** The sections by name. A family of components keeps its sections in a file of its own. */
export const gallery: Record<string, () => ReactNode> = {
  ...texts,
  ...dialogs,
  ...controls,
  ...pages,
  ...inputs,
  ...legacy,
  ...drawings,
};
