// On a phone nobody else reaches the store.
export {};
