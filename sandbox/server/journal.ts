import { matchPath, segments } from './router.ts';

/** Forces the outcome of a named path, instead of its normal reply or before it. */
export type Rule = {
  id: number;
  method?: string;
  /** No query; "*" stands for one segment. */
  path: string;
  /** How often it applies; 0 = until removed. */
  times: number;
  /** In a rule that changes nothing else, the normal reply comes late. */
  delayMs?: number;
  /** The reply waits until the rule is released, or removed. */
  held?: boolean;
  status?: number;
  body?: unknown;
  headers?: Record<string, string>;
  /** true: the connection is cut instead of a reply. "done": it is cut too, but what was asked for has been done. */
  drop?: boolean | 'done';
};

export class RuleBook {
  private rules: (Rule & { left: number })[] = [];
  private readonly gates = new Map<number, PromiseWithResolvers<void>>();
  private lastId = 0;

  add(rule: Partial<Rule> & { path: string }): number {
    this.lastId += 1;
    if (rule.held) this.gates.set(this.lastId, Promise.withResolvers());
    const times = rule.times ?? 1;
    this.rules.push({ ...rule, id: this.lastId, times, left: times || Number.POSITIVE_INFINITY });
    return this.lastId;
  }

  /** The oldest rule that fits; it counts as used. */
  take(method: string, path: string): Rule | undefined {
    const given = segments(path);
    const rule = this.rules.find(
      (one) => (!one.method || one.method.toUpperCase() === method) && matchPath(segments(one.path), given) !== null,
    );
    if (!rule) return undefined;
    rule.left -= 1;
    if (rule.left <= 0) this.rules = this.rules.filter((one) => one !== rule);
    return rule;
  }

  /** Lets the replies of that rule go, or those of all: the ones that wait, and the ones still to come. */
  release(id?: number): void {
    for (const [rule, { resolve }] of this.gates) if (id === undefined || rule === id) resolve();
  }

  /** Resolves when the rule lets its replies go. Undefined for a rule that holds none back. */
  released(id: number): Promise<void> | undefined {
    return this.gates.get(id)?.promise;
  }

  all(): Rule[] {
    return this.rules;
  }

  remove(id?: number): void {
    this.release(id);
    this.rules = id === undefined ? [] : this.rules.filter((rule) => rule.id !== id);
  }
}

type LoggedRequest = {
  n: number;
  at: string;
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
  /** 0 = the connection was cut, or the answer is still on its way: `ms` tells which. */
  status: number;
  /** 0 until the answer has left. */
  ms: number;
  rule?: number;
};

/** 14 to 19 digits; of 13 only those that begin like a card's, since a phone number has as many. */
const CARD_NUMBER = /\b(?:\d(?:[ -]?\d){13,18}|4(?:[ -]?\d){12})\b/g;
/** Pictures are sent as texts of several megabytes. */
const LONGEST_TEXT = 20000;

/** A card number never lies in the log, whatever member carried it. */
function masked(value: unknown): unknown {
  if (typeof value === 'string') {
    const text = value.length > LONGEST_TEXT ? `${value.slice(0, 100)}… (${value.length} characters)` : value;
    return text.replace(CARD_NUMBER, (digits) => `**** ${digits.slice(-4)}`);
  }
  if (Array.isArray(value)) return value.map(masked);
  if (value && typeof value === 'object') {
    return Object.fromEntries(
      Object.entries(value).map(([name, member]) => [name, name === 'pan' ? '****' : masked(member)]),
    );
  }
  return value;
}

/** Not logged: a list asks for dozens at once, which would push everything else out. */
const PICTURES = /^\/_out\/(cdn|avatar)\b/;

export class RequestLog {
  private entries: LoggedRequest[] = [];
  private lastNumber: number;

  constructor(countFrom = 0) {
    this.lastNumber = countFrom;
  }

  open(request: Pick<LoggedRequest, 'method' | 'path' | 'query' | 'headers' | 'body' | 'rule'>): LoggedRequest {
    this.lastNumber += 1;
    const entry: LoggedRequest = {
      n: this.lastNumber,
      at: new Date().toISOString(),
      ...request,
      body: masked(request.body),
      status: 0,
      ms: 0,
    };
    if (!PICTURES.test(request.path)) this.entries.push(entry);
    if (this.entries.length > 5000) this.entries.shift();
    return entry;
  }

  list({ method, path, since }: { method?: string; path?: string; since?: number } = {}): LoggedRequest[] {
    const wanted = path ? segments(path) : null;
    return this.entries.filter(
      (entry) =>
        (!method || entry.method === method.toUpperCase()) &&
        (!wanted || matchPath(wanted, segments(entry.path)) !== null) &&
        entry.n > (since ?? 0),
    );
  }

  clear(): void {
    this.entries = [];
  }
}
