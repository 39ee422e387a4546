// Store actions that the notices build on import the one file that they need: the finalisation reaches back to them.
export * from './notices/deepLinks';
export * from './notices/finalization';
export * from './notices/overlays';
