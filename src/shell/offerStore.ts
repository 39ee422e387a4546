// Only browsers offer the store, to tests.
export {};
