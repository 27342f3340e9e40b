import type { IncomingMessage } from 'node:http';
import busboy from 'busboy';
import { Refusal } from './reply';

export type Fields = Record<string, unknown>;
export type UploadedFile = { name: string; filename?: string; type: string; data: Buffer };
export type Part = { name: string; filename?: string; type: string; size: number };
export type Body = { value: unknown; files: UploadedFile[]; parts?: Part[] };

const largest = 25_000_000;

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A field of a body that should be a text; anything else counts as not given. */
export const textOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

async function readAll(request: IncomingMessage): Promise<Buffer> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    if (size <= largest) chunks.push(chunk);
  }
  if (size > largest) throw new Refusal(413, 'This file is too large.', 'too_large');
  return Buffer.concat(chunks);
}

/** `color[]` makes a list, a single empty one an empty list; `details[description]` makes a record. */
export function nested(fields: [name: string, value: string][]): Fields {
  const result = new Map<string, unknown>();
  for (const [name, value] of fields) {
    const [, outer = name, inner] = /^([^[]+)\[([^\]]*)\]$/.exec(name) ?? [];
    const before = result.get(outer);
    if (inner === undefined) result.set(outer, value);
    else if (inner === '')
      result.set(outer, [...(Array.isArray(before) ? before : []), ...(value ? [value] : [])]);
    else result.set(outer, { ...(isRecord(before) ? before : {}), [inner]: value });
  }
  return Object.fromEntries(result);
}

function readForm(headers: IncomingMessage['headers'], raw: Buffer): Promise<Body> {
  return new Promise((resolve, reject) => {
    const fields: [string, string][] = [];
    const files: UploadedFile[] = [];
    const parts: Part[] = [];
    const form = busboy({ headers });
    form.on('field', (name, value, { mimeType }) => {
      fields.push([name, value]);
      parts.push({ name, type: mimeType, size: Buffer.byteLength(value) });
    });
    form.on('file', (name, stream, { filename, mimeType: type }) => {
      const chunks: Buffer[] = [];
      stream.on('data', (chunk: Buffer) => chunks.push(chunk));
      stream.on('end', () => {
        const data = Buffer.concat(chunks);
        files.push({ name, filename, type, data });
        parts.push({ name, filename, type, size: data.length });
      });
    });
    form.on('close', () => resolve({ value: nested(fields), files, parts }));
    form.on('error', () => reject(new Refusal(400, 'The form is incomplete.', 'bad_form')));
    form.end(raw);
  });
}

function parse(text: string): unknown {
  if (!text) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

export async function readBody(request: IncomingMessage): Promise<Body> {
  const raw = await readAll(request);
  const isForm = request.headers['content-type']?.startsWith('multipart/form-data');
  return isForm ? readForm(request.headers, raw) : { value: parse(raw.toString('utf8')), files: [] };
}
