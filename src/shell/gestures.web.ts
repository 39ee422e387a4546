// In a browser the few screens with gestures bring them along: they would be a third of what the first screen loads.
export {};
