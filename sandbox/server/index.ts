import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { routes } from '../routes/index.ts';
import { controlReply } from './control.ts';
import { createDatabase, type Database } from './database.ts';
import { RequestLog, type Rule, RuleBook } from './journal.ts';
import { attachRealtime } from './realtime.ts';
import { type Call, createRouter, type Reply } from './router.ts';
import { serveFile } from './statics.ts';

export type SandboxOptions = {
  /** 0 takes any free port. */
  port?: number;
  /** Milliseconds between two statuses of an order placed in the app; 0 = never. */
  orderPaceMs?: number;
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

const CORS = {
  'access-control-allow-origin': '*',
  'access-control-allow-methods': 'GET, POST, PUT, DELETE, PATCH, OPTIONS',
  'access-control-allow-headers': 'appversion, authorization, user-id, nohandler, content-type, accept, cache-control',
  'access-control-expose-headers': 'x-total-count',
  'access-control-max-age': '600',
};

const BODY_LIMIT = 16 * 1024 * 1024;

async function readBody(request: IncomingMessage): Promise<unknown> {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request) {
    size += (part as Buffer).length;
    if (size > BODY_LIMIT) throw new Error('body too large');
    parts.push(part as Buffer);
  }
  const text = Buffer.concat(parts).toString('utf8');
  if (!text) return undefined;
  if (!/json/.test(request.headers['content-type'] ?? '')) return text;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

function send(response: ServerResponse, reply: Reply): void {
  if (reply.drop) {
    response.destroy();
    return;
  }
  const headers: Record<string, string> = { ...CORS, ...reply.headers };
  const { body } = reply;
  const typed = Object.keys(headers).some((name) => name.toLowerCase() === 'content-type');
  if (!typed) headers['content-type'] = 'application/json; charset=utf-8';
  response.writeHead(reply.status ?? 200, headers);
  if (body === undefined) response.end();
  else if (typed && (typeof body === 'string' || Buffer.isBuffer(body))) response.end(body);
  else response.end(JSON.stringify(body));
}

const pause = (ms: number) => new Promise((done) => setTimeout(done, ms));

function personOf(
  db: Database,
  headers: Record<string, string>,
): { user: Call['user']; valid: boolean; sent: boolean } {
  const token = /^Bearer (.+)$/.exec(headers.authorization ?? '')?.[1];
  if (!token) return { user: null, valid: false, sent: false };
  if (/^guest-\d+$/.test(token)) return { user: null, valid: true, sent: true };
  const user = db.users.find((one) => one.token === token) ?? null;
  return { user, valid: user !== null, sent: true };
}

export async function startSandbox({ port = 0, orderPaceMs = 0 }: SandboxOptions = {}): Promise<Sandbox> {
  const db = createDatabase(orderPaceMs);
  const log = new RequestLog();
  const rules = new RuleBook();
  const route = createRouter(routes);
  const origin = { url: '' };

  async function answer(call: Call, valid: boolean, ruled: Rule | undefined): Promise<Reply> {
    if (ruled?.delayMs) await pause(ruled.delayMs);
    if (ruled?.drop) return { drop: true };
    if (ruled && (ruled.status !== undefined || ruled.body !== undefined)) {
      return { status: ruled.status ?? 200, body: ruled.body, headers: ruled.headers };
    }
    const found = route(call.method, call.path);
    if (!found) return { status: 404, body: { error: `No such call: ${call.method} ${call.path}` } };
    const { access } = found.route;
    if ((access === 'user' && !call.user) || (access === 'guest' && !valid)) {
      return { status: 401, body: { r: false, errors: ['Sessão expirada'] } };
    }
    const reply = await found.route.handle({ ...call, params: found.params }, db);
    if (reply.delayMs) await pause(reply.delayMs);
    return reply;
  }

  async function handle(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const started = Date.now();
    const url = new URL(request.url ?? '/', 'http://localhost');
    const path = url.pathname.replace(/\/{2,}/g, '/').replace(/(.)\/$/, '$1');
    const method = request.method ?? 'GET';
    if (method === 'OPTIONS') {
      response.writeHead(204, CORS).end();
      return;
    }
    const file = method === 'GET' ? await serveFile(path, request, origin.url) : null;
    if (file) {
      send(response, file);
      return;
    }
    const query = Object.fromEntries(url.searchParams);
    const headers = Object.fromEntries(Object.entries(request.headers).map(([name, value]) => [name, String(value)]));
    const body = await readBody(request);
    if (path.startsWith('/__dev')) {
      send(response, controlReply({ method, path, query, body, db, log, rules }));
      return;
    }
    const { user, valid } = personOf(db, headers);
    const ruled = rules.take(method, path);
    const entry = log.open({ method, path, query, headers, body, rule: ruled?.id });
    const call: Call = { method, path, params: {}, query, headers, body, user, origin: origin.url };
    const reply = await answer(call, valid, ruled).catch((error: unknown): Reply => {
      console.error(`${method} ${path}`, error);
      return { status: 500, body: { error: String(error) } };
    });
    entry.status = reply.drop ? 0 : (reply.status ?? 200);
    entry.ms = Date.now() - started;
    send(response, reply);
  }

  const server: Server = createServer((request, response) => {
    handle(request, response).catch((error: unknown) => {
      if (response.headersSent) response.destroy();
      else send(response, { status: 500, body: { error: String(error) } });
    });
  });
  const realtime = attachRealtime(server, db);
  await new Promise<void>((done, failed) => {
    server.once('error', failed);
    server.listen(port, '127.0.0.1', () => done());
  });
  const taken = (server.address() as AddressInfo).port;
  origin.url = `http://127.0.0.1:${taken}`;
  return {
    port: taken,
    url: origin.url,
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
