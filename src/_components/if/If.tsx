import type { ReactNode } from 'react';

type IfProps = { condition: unknown; children?: ReactNode };

/** Draws nothing for whatever counts as false, a zero's digit included. */
export function If({ condition, children }: IfProps) {
  return condition ? children : null;
}
