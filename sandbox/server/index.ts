import { createServer, type IncomingMessage, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { StoredUser } from '../data/users.ts';
import { routes } from '../routes/index.ts';
import { controlReply } from './control.ts';
import { createDatabase, type Database } from './database.ts';
import { BodyTooLarge, isOfOtherSite, originOf, readBody, send, type Written, written } from './http.ts';
import { RequestLog, type Rule, RuleBook } from './journal.ts';
import { attachRealtime } from './realtime.ts';
import { type Call, createRouter, type Reply, type Route } from './router.ts';
import { serveFile } from './statics.ts';
import { pause } from './time.ts';

type SandboxOptions = {
  /** 0 takes any free port. */
  port?: number;
  /** Milliseconds between two statuses of an order placed in the app; 0 = never. */
  orderPaceMs?: number;
  /** Requests and pushes are numbered from here on. */
  countFrom?: number;
};

export type Sandbox = {
  port: number;
  /** Without a last slash. */
  url: string;
  db: Database;
  log: RequestLog;
  rules: RuleBook;
  close(): Promise<void>;
};

type Access = { user: StoredUser | null; token: 'none' | 'valid' | 'wrong' };

/** The token alone says who asks: `user-id` may still name the person who was signed in before. */
function accessOf(db: Database, headers: Record<string, string>): Access {
  const token = /^Bearer (.+)$/.exec(headers.authorization ?? '')?.[1];
  if (!token) return { user: null, token: 'none' };
  const user = db.users.find((one) => one.token === token) ?? null;
  return { user, token: user || /^guest-\d+$/.test(token) ? 'valid' : 'wrong' };
}

function isRefused(wanted: Route['access'], { user, token }: Access): boolean {
  if (wanted === 'user') return !user;
  if (wanted === 'guest') return token !== 'valid';
  return wanted === 'optional' && token === 'wrong';
}

/** What a rule puts in place of the normal reply, if anything. */
function outcomeOf(rule: Rule | undefined): Reply | undefined {
  if (rule?.drop === true) return { drop: true };
  if (rule?.status === undefined && rule?.body === undefined) return undefined;
  return { status: rule.status, body: rule.body, headers: rule.headers };
}

function failed({ method, path }: Call, error: unknown): Reply {
  console.error(`${method} ${path}`, error);
  return { status: 500, body: { error: String(error) } };
}

type Target = { method: string; path: string; sentPath: string; query: Record<string, string> };

/** Paths arrive with and without a last slash, and reach the same route. */
function targetOf({ url = '/', method = 'GET' }: IncomingMessage): Target {
  const { pathname, searchParams } = new URL(`http://localhost${url}`);
  const path = pathname.replace(/\/{2,}/g, '/').replace(/(.)\/$/, '$1');
  return { method, path, sentPath: pathname, query: Object.fromEntries(searchParams) };
}

export async function startSandbox({
  port = 0,
  orderPaceMs = 0,
  countFrom = 0,
}: SandboxOptions = {}): Promise<Sandbox> {
  const db = createDatabase(orderPaceMs, countFrom);
  const log = new RequestLog(countFrom);
  const rules = new RuleBook();
  const route = createRouter(routes);

  async function normalReply(call: Call, access: Access): Promise<Reply> {
    const found = route(call.method, call.path);
    if (!found) return { status: 404, body: { error: `No such call: ${call.method} ${call.path}` } };
    if (isRefused(found.route.access, access)) {
      return { status: 401, body: { r: false, errors: ['Sessão expirada'] } };
    }
    return found.route.handle({ ...call, params: found.params }, db);
  }

  async function answer(request: IncomingMessage, target: Target): Promise<Written> {
    const started = Date.now();
    const { method, path, query } = target;
    const headers = Object.fromEntries(Object.entries(request.headers).map(([name, value]) => [name, String(value)]));
    const body = await readBody(request);
    if (path.startsWith('/__dev')) {
      if (isOfOtherSite(request)) return written({ status: 403, body: { error: 'Only for the control desk' } });
      return written(controlReply({ method, path, query, body, db, log, rules }));
    }

    const access = accessOf(db, headers);
    const ruled = rules.take(method, path);
    const entry = log.open({ method, path: target.sentPath, query, headers, body, rule: ruled?.id });
    const call: Call = { method, path, params: {}, query, headers, body, user: access.user, origin: originOf(request) };
    const reply = outcomeOf(ruled) ?? (await normalReply(call, access).catch((error: unknown) => failed(call, error)));
    const result = written(ruled?.drop ? { drop: true } : reply);
    // The state has changed by now, only the reply waits: so replies can overtake each other.
    if (ruled) await rules.released(ruled.id);
    const delay = (ruled?.delayMs ?? 0) + (reply.delayMs ?? 0);
    if (delay) await pause(delay);
    entry.status = result === 'cut' ? 0 : result.status;
    entry.ms = Math.max(1, Date.now() - started);
    return result;
  }

  async function handle(request: IncomingMessage): Promise<Written> {
    const target = targetOf(request);
    if (target.method === 'OPTIONS') return written({ status: 204 });
    const file = target.method === 'GET' ? await serveFile(target.path, request) : null;
    return file ? written(file) : answer(request, target);
  }

  const server: Server = createServer((request, response) => {
    handle(request)
      .catch((error: unknown) =>
        written({ status: error instanceof BodyTooLarge ? 413 : 500, body: { error: String(error) } }),
      )
      .then((reply) => send(response, reply))
      // A rule may ask for a status that HTTP does not know.
      .catch(() => response.destroy());
  });
  const realtime = attachRealtime(server, db);
  await new Promise<void>((done, failed) => {
    server.once('error', failed);
    server.listen(port, '127.0.0.1', () => done());
  });
  const taken = (server.address() as AddressInfo).port;
  return {
    port: taken,
    url: `http://127.0.0.1:${taken}`,
    db,
    log,
    rules,
    async close() {
      realtime.close();
      server.closeAllConnections();
      await new Promise<void>((done) => server.close(() => done()));
    },
  };
}
