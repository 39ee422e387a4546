// Phones need none of this: the screen on its way out is still there, and ignores the second press.
export {};
