// For screens. Store actions that the notices themselves use import a single file in its place: through the
// finalisation this one leads back to them.
export * from './notices/deepLinks';
export * from './notices/finalization';
export * from './notices/overlays';
