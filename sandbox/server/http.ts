import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Reply } from './router.ts';

/** Every reply carries them, also an error: without them a browser reports "no reply". */
const CORS = {
  'access-control-allow-origin': '*',
  'access-control-allow-methods': 'GET, POST, PUT, DELETE, PATCH, OPTIONS',
  'access-control-allow-headers': 'appversion, authorization, user-id, nohandler, content-type, accept, cache-control',
  'access-control-expose-headers': 'x-total-count',
  'access-control-max-age': '600',
};

/** Where the app finds this server, without a last slash. In development that is another server in front of it. */
export const originOf = ({ headers }: IncomingMessage): string => `http://${headers.host}`;

/**
 * Whether a page of another site has sent the request. A browser names that site in `origin`. A site may also have let
 * its own name lead to this machine: then `host` is that name.
 */
export const isOfOtherSite = (request: IncomingMessage): boolean => {
  const { host = '', origin = originOf(request) } = request.headers;
  return origin !== originOf(request) || !/^(localhost|[\d.]+)(:\d+)?$/.test(host);
};

/** Pictures travel as Base64. */
const BODY_LIMIT = 16 * 1024 * 1024;

export class BodyTooLarge extends Error {}

/** JSON where it is JSON, whatever the content type says of it; any other text as it is. */
export async function readBody(request: IncomingMessage): Promise<unknown> {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request) {
    size += (part as Buffer).length;
    if (size <= BODY_LIMIT) parts.push(part as Buffer);
  }
  if (size > BODY_LIMIT) throw new BodyTooLarge();
  const text = Buffer.concat(parts).toString('utf8');
  if (!text) return undefined;
  if (!/json/.test(request.headers['content-type'] ?? '')) return text;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

export type Written = { status: number; headers: Record<string, string>; payload: string | Buffer } | 'cut';

/** The reply as it goes over the wire, so that records changed while it waits do not change it. */
export function written({ status = 200, headers = {}, body, drop }: Reply): Written {
  if (drop) return 'cut';
  const isTyped = Object.keys(headers).some((name) => name.toLowerCase() === 'content-type');
  const isReady = isTyped && (typeof body === 'string' || Buffer.isBuffer(body));
  return {
    status,
    headers: { ...CORS, ...(isTyped ? {} : { 'content-type': 'application/json; charset=utf-8' }), ...headers },
    payload: isReady ? body : body === undefined ? '' : JSON.stringify(body),
  };
}

export function send(response: ServerResponse, reply: Written): void {
  if (reply === 'cut') response.destroy();
  else response.writeHead(reply.status, reply.headers).end(reply.payload);
}
