import { encodeQueryData } from '@/helpers/query';
import { withoutNulls } from '@/helpers/withoutNulls';
import { latestOnly } from '../latest';
import { readServerTime } from './serverTime';

type Headers = Record<string, string | number | boolean | undefined>;

export type RequestConfiguration = {
  /** What `url` is joined to, unless it is a whole address. */
  baseURL?: string;
  /** Milliseconds; 0 waits without a limit. */
  timeout?: number;
  headers?: Headers;
  /** For the query string. */
  params?: Record<string, string | number | boolean | null | undefined>;
};

type SentRequest = RequestConfiguration & { method: string; url: string; data?: unknown };

export type Reply<Body = unknown> = {
  /** Holds no member that is null. */
  data: Body;
  status: number;
  /** By their names in lower case. */
  headers: Record<string, string>;
};

/** A request that has failed. Without a `response` no answer has come. */
export class RequestFailure extends Error {
  constructor(
    message: string,
    readonly config: SentRequest,
    readonly response?: Reply,
  ) {
    super(message);
  }
}

export const isRequestFailure = (failure: unknown): failure is RequestFailure => failure instanceof RequestFailure;

/** A gateway answers with these when the server behind it has not answered in time. */
const GATEWAY_STATUSES = [502, 503, 504];

/** No answer has come from the server: it may have done what was asked, or may still do it. */
export const isUnanswered = (failure: unknown): boolean =>
  isRequestFailure(failure) && (!failure.response || GATEWAY_STATUSES.includes(failure.response.status));

/**
 * Also after an error of the server itself, such as status 500. Then it has hardly done what was asked, but "hardly" is not
 * enough where somebody may pay twice.
 */
export const mayStillBeDone = (failure: unknown): boolean =>
  isUnanswered(failure) || (isRequestFailure(failure) && String(failure.response?.status).startsWith('5'));

/** The server has turned the request down, with a status like 400: what was sent may be wrong. */
export const isRefused = (failure: unknown): boolean =>
  isRequestFailure(failure) && String(failure.response?.status).startsWith('4');

export const ABSOLUTE_ADDRESS = /^([a-z][a-z\d+.-]*:)?\/\//i;

function addressOf({ baseURL = '', url, params = {} }: SentRequest): string {
  const isWhole = !baseURL || !url || ABSOLUTE_ADDRESS.test(url);
  const address = isWhole ? url || baseURL : `${baseURL.replace(/\/+$/, '')}/${url.replace(/^\/+/, '')}`;
  const given = Object.entries(params).filter(([, value]) => value != null);
  if (!given.length) return address;
  return `${address}${address.includes('?') ? '&' : '?'}${encodeQueryData(Object.fromEntries(given))}`;
}

function headersOf(request: XMLHttpRequest): Record<string, string> {
  const lines = request.getAllResponseHeaders().trim().split(/\r?\n/);
  return Object.fromEntries(
    lines.map((line) => {
      const end = line.indexOf(':');
      return [line.slice(0, end).toLowerCase(), line.slice(end + 1).trim()];
    }),
  );
}

/** A refusal may come as a page of a firewall in front of the server, in place of JSON. */
function bodyOfRefusal(text: string): unknown {
  try {
    return withoutNulls(JSON.parse(text));
  } catch {
    return text;
  }
}

function send(config: SentRequest): Promise<Reply> {
  const { method, url, timeout = 0, headers, data } = config;
  return new Promise((resolve, reject) => {
    const fail = (message: string, response?: Reply) => reject(new RequestFailure(message, config, response));
    const request = new XMLHttpRequest();
    request.open(method, addressOf(config));
    request.timeout = timeout;

    const isText = typeof data === 'string';
    const contentType = isText ? 'application/x-www-form-urlencoded' : 'application/json';
    const sent: Headers = { Accept: 'application/json, text/plain, */*', ...headers };
    if (data !== undefined) sent['Content-Type'] ??= contentType;
    for (const [name, value] of Object.entries(sent)) {
      if (value !== undefined) request.setRequestHeader(name, String(value));
    }

    const sentAt = Date.now();
    request.onload = () => {
      const { status, responseText } = request;
      const reply = { status, headers: headersOf(request) };
      // Files and outside services have addresses of their own, and their own clocks.
      if (!ABSOLUTE_ADDRESS.test(url)) {
        readServerTime({ date: reply.headers.date, sentAt, mayBeOld: method === 'GET' });
      }
      if (status < 200 || status >= 300) {
        fail(`Request failed with status code ${status}`, { ...reply, data: bodyOfRefusal(responseText) });
        return;
      }
      try {
        resolve({ ...reply, data: responseText === '' ? '' : withoutNulls(JSON.parse(responseText)) });
      } catch (error) {
        // Half an answer, or the log-in page of a public network. Passed on as text it would count as an empty reply.
        fail((error as Error).message, { ...reply, data: responseText });
      }
    };
    request.onerror = () => fail('Network Error');
    request.ontimeout = () => fail(`timeout of ${timeout}ms exceeded`);
    request.onabort = () => fail('Request aborted');
    request.send(data === undefined || isText ? data : JSON.stringify(data));
  });
}

const sessions = latestOnly();
let session = sessions.begin();

/** For a log-out: nothing that the person had asked for is answered any more. */
export const dropReplies = (): void => {
  session = sessions.begin();
};

/**
 * Passes an outcome on only while the same person is signed in. After a log-out it never settles, so that nothing goes
 * on that would happen to the next person. Every reply passes here; other waits can use it too.
 */
export function whileSignedIn<Outcome>(outcome: Promise<Outcome>): Promise<Outcome> {
  const { isCurrent } = session;
  return new Promise((resolve, reject) => {
    outcome.then(
      (value) => isCurrent() && resolve(value),
      (failure) => isCurrent() && reject(failure),
    );
  });
}

type ReplyHandler = (reply: Reply) => unknown;
type FailureHandler = (failure: RequestFailure) => unknown;

/** Sends requests and passes what becomes of them through its handlers, in the order in which these were added. */
export class HttpClient {
  private readonly handlers: [ReplyHandler, FailureHandler][] = [];

  interceptResponse(handleReply: ReplyHandler, handleFailure: FailureHandler): void {
    this.handlers.push([handleReply, handleFailure]);
  }

  request(config: SentRequest): Promise<unknown> {
    const forWhoAsked = config.headers?.Authorization ? whileSignedIn : <Outcome>(outcome: Outcome) => outcome;
    let outcome: Promise<unknown> = forWhoAsked(send(config));
    for (const [handleReply, handleFailure] of this.handlers) {
      outcome = outcome.then(handleReply as (reply: unknown) => unknown, handleFailure);
    }
    // A handler signs the person out whose token was refused.
    return forWhoAsked(outcome);
  }
}
