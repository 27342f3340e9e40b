import type { SignUpLink } from '@core/api/types';
import { object } from '@core/utils/object';

type Texts = Partial<Record<string, string>>;

/** Anybody can write a link, so only its texts and numbers are used, as texts. */
export function textsOf(record: unknown): Texts {
  const fields = Object.entries(object.isRecord(record) ? record : {});
  const isPlain = ([, value]: [string, unknown]) => typeof value === 'string' || typeof value === 'number';
  return Object.fromEntries(fields.filter(isPlain).map(([name, value]) => [name, String(value)]));
}

function parseLinkData(text: string): SignUpLink {
  try {
    return { token: '', ...textsOf(JSON.parse(text)) };
  } catch {
    return { token: '' }; // the server refuses it
  }
}

/** Keeps an invitation in the browser's address, so that a reload doesn't lose it. */
export const invitationInAddress = {
  parse: { linkData: parseLinkData },
  stringify: { linkData: JSON.stringify },
};
