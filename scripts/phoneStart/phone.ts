import type { Declared, Platform } from './declared/index.ts';
import type { Engine } from './engine.ts';

/** What every part of the phone knows of it. */
export type Phone = {
  platform: Platform;
  declared: Declared;
  engine: Engine;
  /** Where the marketplace answers. */
  origin: string;
  /** What lies in the phone's plain store. */
  stored: Map<string, string>;
  /** What the deep-link service tells once the app asks: the link that started it. */
  link?: object;
  /** The page or the other app that this one has opened last. */
  opened?: string;
  /** Sends an event to the app's listeners. */
  emit: (event: string, payload: unknown) => void;
  /** Called whenever the screen has changed, with a way to read its texts. */
  onShow?: (texts: () => string[]) => void;
  /** Notes something that must not happen on a phone. */
  report: (problem: string) => void;
};

/** What a phone does for a call of "Module.method"; calls without one get the emptiest reply that is allowed. */
// biome-ignore lint/suspicious/noExplicitAny: each call has parameters of its own
export type Answers = Record<string, (...args: any[]) => unknown>;
