// For screens. Store actions import one of these files instead: `finalization` imports some of them, so that this file
// would lead back to them.
export * from './notices/deepLinks';
export * from './notices/finalization';
export * from './notices/overlays';
