type Call = () => void;

let held: Call[] | null = null;

/** From now on calls wait: the code of the services behind them is not run yet. */
export function holdServiceCalls(): void {
  held ??= [];
}

/** Hands over what has waited, in the order in which it came. */
export function releaseServiceCalls(): void {
  const calls = held ?? [];
  held = null;
  for (const call of calls) {
    try {
      call();
    } catch (failure) {
      console.warn('analytics', failure);
    }
  }
}

/** Every call of an outside analytics service passes here. */
export function callService(call: Call): void {
  if (held) held.push(call);
  else call();
}
