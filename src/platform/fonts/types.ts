/** The file of each family, as the bundler knows it. */
export type FontFiles = Record<string, number>;
