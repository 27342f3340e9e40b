import { setTimeout as sleep } from 'node:timers/promises';
import { isRecord } from '../http/body';
import { Refusal } from '../http/reply';
import { lookUp } from '../state/records';
import type { Entry } from './log';

export type Effect = {
  /** Milliseconds until the request is carried out, even if the app has disconnected by then. */
  lag?: number;
  /** Milliseconds until the reply is sent. */
  delay?: number;
  status?: number;
  headers?: Record<string, string>;
  body?: unknown;
  /** Cuts the connection; "before": the request isn't carried out. */
  drop?: boolean | 'before';
  /** The name of a gate that keeps the reply back until it is released. */
  hold?: string;
};
export type Rule = Effect & {
  method?: string;
  path?: string;
  operation?: string;
  /** The event of a socket message; "answer" is the hub's own answer to a command. Rules without it match requests. */
  event?: string;
  /** The number of replies that the rule changes; 0 means all. */
  times: number;
};

const kinds: Record<keyof Rule, (value: unknown) => boolean> = {
  method: (value) => typeof value === 'string',
  path: (value) => typeof value === 'string',
  operation: (value) => typeof value === 'string',
  event: (value) => typeof value === 'string',
  times: (value) => Number.isInteger(value) && Number(value) >= 0,
  lag: (value) => typeof value === 'number' && value >= 0,
  delay: (value) => typeof value === 'number' && value >= 0,
  status: (value) => Number.isInteger(value) && Number(value) >= 200 && Number(value) <= 599,
  headers: isRecord,
  body: () => true,
  drop: (value) => typeof value === 'boolean' || value === 'before',
  hold: (value) => typeof value === 'string' && value !== '',
};

function isRule(value: unknown): value is Omit<Rule, 'times'> & Partial<Rule> {
  return isRecord(value) && Object.entries(value).every(([key, field]) => lookUp(kinds, key)?.(field));
}

function fits(pattern: string, text: string): boolean {
  const escaped = pattern.replace(/[\\^$.+?()[\]{}|]/g, '\\$&').replaceAll('*', '.*');
  return new RegExp(`^${escaped}$`, 's').test(text);
}

type Told = Pick<Entry, 'service' | 'method' | 'path' | 'operation'>;

const matches = (rule: Rule, entry: Told) =>
  (entry.method === 'MESSAGE' ? rule.event === entry.operation : rule.event === undefined) &&
  (rule.method === undefined || rule.method.toUpperCase() === entry.method) &&
  (rule.path === undefined || fits(rule.path, entry.path)) &&
  (rule.operation === undefined || rule.operation === entry.operation);

/** Whether the request isn't carried out: a server that replies with a failure has done nothing. */
export const refuses = ({ drop, status, body }: Effect) =>
  drop === 'before' ||
  (status ?? 200) >= 400 ||
  (isRecord(body) && (body.errors !== undefined || body.error !== undefined));

function createGate() {
  let open = () => {};
  const opened = new Promise<void>((resolve) => (open = resolve));
  return { open, opened };
}

/** Rules that change the next replies, to simulate failures and slow connections. */
export function createRules() {
  let rules: Rule[] = [];
  const gates = new Map<string, ReturnType<typeof createGate>>();

  return {
    add(given: unknown): Rule {
      if (!isRule(given)) throw new Refusal(400, `Not a rule: ${JSON.stringify(given)}`, 'invalid_rule');
      const rule = { ...given, times: given.times ?? 1 };
      rules.push(rule);
      if (rule.hold) gates.set(rule.hold, gates.get(rule.hold) ?? createGate());
      return rule;
    },

    /** All endless rules apply together. The oldest counted rule overrides them, and this counts as one use of it. */
    take(entry: Told): Effect {
      const found = rules.filter((rule) => matches(rule, entry));
      const counted = found.find((rule) => rule.times > 0);
      if (counted && --counted.times === 0) rules = rules.filter((rule) => rule !== counted);
      return Object.assign({}, ...found.filter((rule) => rule !== counted && rule.times === 0), counted);
    },

    async waitToBegin({ lag }: Effect) {
      if (lag) await sleep(lag, undefined, { ref: false });
    },

    async wait({ delay, hold }: Effect) {
      if (delay) await sleep(delay, undefined, { ref: false });
      if (hold) await gates.get(hold)?.opened;
    },

    release(hold: string) {
      gates.get(hold)?.open();
      return gates.delete(hold);
    },

    clear() {
      rules = [];
      for (const { open } of gates.values()) open();
      gates.clear();
    },
  };
}
export type Rules = ReturnType<typeof createRules>;
