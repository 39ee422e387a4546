export const letMouseSwipe = (): void => undefined;
