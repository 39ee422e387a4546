/** A phone brings its own parts. */
export {};
