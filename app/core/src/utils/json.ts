import { log } from '../services/logger';
import { object } from './object';

type Text = string | null | undefined;

/** Returns an empty record for a text that isn't JSON. */
function parse(text: Text): unknown {
  try {
    return JSON.parse(text ?? '');
  } catch (error) {
    log('failed to parse string', error);
    return {};
  }
}

function stringify(value: unknown): string {
  try {
    return JSON.stringify(value) ?? '';
  } catch (error) {
    log('failed to stringify', error);
    return '';
  }
}

/** A text that isn't a record in JSON counts as an empty one. */
function setKeyToTrue(text: Text, key: string): string {
  const value = parse(text);
  return stringify({ ...(object.isRecord(value) && value), [key]: true });
}

/** Without a model every value is accepted. */
const isAlike = <Value>(value: unknown, model: Value): value is Value =>
  model === undefined ||
  model === null ||
  (typeof value === typeof model && Array.isArray(value) === Array.isArray(model) && value !== null);

/** `getValue(text, 'sender.tags[0]', '')`: returns the default if the value is missing or has another type. */
function getValue<Value>(text: Text, path: string, byDefault: Value): Value {
  let value = parse(text);
  for (const key of path.split(/[.[\]]+/).filter(Boolean))
    value = typeof value === 'object' && value !== null ? Reflect.get(value, key) : undefined;
  return isAlike(value, byDefault) ? value : byDefault;
}

export const json = { parse, stringify, setKeyToTrue, getValue };
