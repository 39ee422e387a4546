import type { Answers, Phone } from './phone.ts';

/** Services that a phone talks to beside the marketplace; here nobody answers for them. */
const OUTSIDE_SERVICES = /^https:\/\/[\w.-]+\.segment\.(com|io)\//;

type Sent = { method?: string; headers?: Iterable<[string, string]>; body?: string | Uint8Array | null };

/** Whatever the app sends passes here, and reaches the marketplace alone. */
export async function send({ origin, report }: Phone, url: string, { method = 'GET', headers = [], body }: Sent) {
  if (!url.startsWith(origin)) {
    if (!OUTSIDE_SERVICES.test(url)) report(`A request leaves for an address that the settings don't name: ${url}`);
    throw new Error('The server cannot be reached');
  }
  const response = await fetch(url, {
    method,
    headers: Object.fromEntries(headers),
    body: typeof body === 'string' ? body : body && Buffer.from(body),
  });
  return { response, content: Buffer.from(await response.arrayBuffer()) };
}

type IosRequest = { method: string; url: string; headers: Record<string, string>; data: { string?: string } };

/** How the toolkit sends requests: it hears of the answer in events. */
export function networkAnswers(phone: Phone): Answers {
  const request = async (id: number, url: string, sent: Sent) => {
    try {
      const { response, content } = await send(phone, url, sent);
      phone.emit('didReceiveNetworkResponse', [id, response.status, Object.fromEntries(response.headers), url]);
      phone.emit('didReceiveNetworkData', [id, content.toString()]);
      phone.emit('didCompleteNetworkResponse', [id, null, false]);
    } catch (error) {
      phone.emit('didCompleteNetworkResponse', [id, String(error), false]);
    }
  };
  if (phone.platform === 'android') {
    return {
      'Networking.sendRequest': (method, url, id, headers, data) =>
        void request(id, url, { method, headers, body: data.string }),
    };
  }
  let lastId = 0;
  return {
    'Networking.sendRequest'({ method, url, headers, data }: IosRequest, onBegin: (id: number) => void) {
      onBegin(++lastId);
      void request(lastId, url, { method, headers: Object.entries(headers), body: data.string });
    },
  };
}
