// In a browser the few screens with gestures load the gesture system themselves: it would be a third of what the first
// screen loads.
export {};
