import { request } from 'node:http';
import type { ApiResponse } from '../src/records/common';
import type { Sandbox } from './server/index.ts';

/** For tools from outside the project, which find all they need here. */
export { startSandbox } from './server/index.ts';

/** A plain request: the test runner's own `fetch` is the phone's, which reaches no server. */
export function send<Body = unknown>(
  url: string,
  { method, headers, body }: { method: string; headers: Record<string, string>; body?: string },
): Promise<{ status: number; body: Body }> {
  return new Promise((done, failed) => {
    const sent = request(url, { method, headers }, async (response) => {
      let text = '';
      for await (const part of response) text += part;
      const isPage = /html/.test(response.headers['content-type'] ?? '');
      done({ status: response.statusCode ?? 0, body: text && !isPage ? JSON.parse(text) : text || undefined });
    });
    sent.on('error', failed).end(body);
  });
}

/** A call of one of the seeded people, by the last four digits of their number. */
export const askAs = <Body = ApiResponse>(
  sandbox: Sandbox,
  person: string,
  method: string,
  path: string,
  content?: unknown,
): Promise<{ status: number; body: Body }> =>
  send(sandbox.url + path, {
    method,
    headers: { authorization: `Bearer user-${person}`, 'content-type': 'application/json' },
    body: content === undefined ? undefined : JSON.stringify(content),
  });

/** What an earlier visit of that person, with an address, leaves in the phone's store. */
export function storedByVisit({ db }: Sandbox, person: string): Record<string, string> {
  const user = db.users.find((one) => one.token === `user-${person}`);
  if (!user) throw new Error(`Nobody has the number ${person}`);
  const address = db.addresses.find((one) => one.usuarioId === user._id);
  return {
    USER_HAS_SEEN_ONBOARDING: 'true',
    TD_USUARIO_TOKEN: JSON.stringify(user.token),
    ...(address && { [`TD_USUARIO_ENDERECO_ENTREGA${user._id}`]: JSON.stringify(address) }),
  };
}
