// A finger finds the screen still leaving, and phones take no press there.
export {};
