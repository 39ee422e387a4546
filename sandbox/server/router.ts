import type { StoredUser } from '../data/users.ts';
import type { Database } from './database.ts';

/** A request as a route sees it. */
export type Call = {
  method: string;
  path: string;
  /** The named segments of the route's path. */
  params: Record<string, string>;
  query: Record<string, string>;
  /** Lower-case names. */
  headers: Record<string, string>;
  // biome-ignore lint/suspicious/noExplicitAny: a body is whatever was sent; each route checks what it reads
  body: any;
  /** The signed-in person, by the token alone; null for a guest. */
  user: StoredUser | null;
  /** Where this server answers, without a last slash. */
  origin: string;
};

export type Reply = {
  status?: number;
  headers?: Record<string, string>;
  /** Sent as JSON, or as it is when it is a text or a buffer with a content type of its own. */
  body?: unknown;
  /** Cuts the connection instead of answering. */
  drop?: boolean;
  delayMs?: number;
};

type Handler = (call: Call, db: Database) => Reply | Promise<Reply>;

export type Route = {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE' | 'PATCH';
  /** Segments beginning with ":" are named, a last one beginning with "*" takes the rest; no query, no last slash. */
  path: string;
  /**
   * user: 401 without a person's token. guest: 401 without a valid token of either kind. optional: 401 for a wrong token
   * only. open: no token is looked at.
   */
  access: 'user' | 'guest' | 'optional' | 'open';
  handle: Handler;
};

export const json = (body: unknown, headers?: Record<string, string>): Reply => ({ status: 200, body, headers });
/** The envelope of a success. It never carries `errors`: their mere presence is a failure for the app. */
export const ok = (data?: unknown): Reply => json(data === undefined ? { r: true } : { r: true, data });
/** A refusal that a person reads. */
export const refuse = (...errors: string[]): Reply => json({ r: false, errors });
export const fail = (status = 500): Reply => ({ status, body: { error: 'Erro interno' } });

export const segments = (path: string): string[] => path.split('/').filter(Boolean);

function decoded(segment: string): string {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}

export function matchPath(pattern: string[], path: string[]): Record<string, string> | null {
  const params: Record<string, string> = {};
  const rest = /^\*(.+)/.exec(pattern.at(-1) ?? '')?.[1];
  if (rest) {
    const start = pattern.length - 1;
    if (path.length < start) return null;
    const before = matchPath(pattern.slice(0, -1), path.slice(0, start));
    return before && { ...before, [rest]: path.slice(start).map(decoded).join('/') };
  }
  if (pattern.length !== path.length) return null;
  for (let at = 0; at < pattern.length; at++) {
    const wanted = pattern[at] as string;
    const given = path[at] as string;
    if (wanted.startsWith(':')) params[wanted.slice(1)] = decoded(given);
    else if (wanted !== '*' && wanted !== given) return null;
  }
  return params;
}

/** Finds a route; a written-out segment wins over a named one. */
export function createRouter(routes: Route[]) {
  const table = routes.map((route) => ({ route, pattern: segments(route.path) }));
  const plain = (pattern: string[]) => pattern.filter((part) => !/^[:*]/.test(part)).length;
  table.sort((a, b) => plain(b.pattern) - plain(a.pattern));
  return (method: string, path: string): { route: Route; params: Record<string, string> } | null => {
    const given = segments(path);
    for (const { route, pattern } of table) {
      if (route.method !== method) continue;
      const params = matchPath(pattern, given);
      if (params) return { route, params };
    }
    return null;
  };
}
