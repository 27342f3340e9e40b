import type { AxiosRequestConfig, AxiosResponse } from 'axios';
import { asked } from '../services/signals';
import type { Address, Sender } from './address';
import { handleError } from './apiError';
import { getOwnToken } from './authRefresh';
import { createHeaders } from './configuration';
import { type Schema, listOf } from './schema';
import type { Paged } from './types';

/** Loaded late, since the first screen doesn't need it. */
export const loadClient = async () => (await import('./client')).httpClient;

/** A form is a promise, because its files may have to be read first. */
type Body = object | null | Promise<FormData>;
type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

/** A firewall or gateway may answer in place of the service, with a web page and a status of success. */
const isPage = (data: unknown) => typeof data === 'string' && /^\s*</.test(data);

function identify(sender: Sender): Pick<AxiosRequestConfig, 'headers' | 'isPaymentRequest'> {
  if (typeof sender === 'object')
    return { headers: 'token' in sender ? createHeaders(sender.token) : sender.headers };
  const isPaymentRequest = sender === 'payments';
  return { headers: createHeaders(getOwnToken(isPaymentRequest)), isPaymentRequest };
}

/** `timeout` counts the upload too: a large file may need more than `LONGEST_REQUEST_MS`. */
type Options = Pick<AxiosRequestConfig, 'timeout' | 'validateStatus'>;

async function request(
  method: Method,
  address: Address,
  body?: Body,
  options?: Options,
): Promise<AxiosResponse<unknown>> {
  asked.tell();
  try {
    const url = address.write();
    const identity = identify(address.sender); // before the first `await`: later it could be the next resident's
    const data = (await body) ?? undefined;
    const client = await loadClient();
    const reply = await client.request<unknown>({ ...identity, method, url, data, ...options });
    if (isPage(reply.data)) throw new Error('A page came in place of data');
    return reply;
  } catch (failure) {
    return handleError(failure);
  }
}

/** An empty answer counts as an empty record. */
export const readAnswer = async <Value>(schema: Schema<Value>, answer: unknown): Promise<Value> =>
  schema(answer) ?? schema({}) ?? handleError(new Error('The answer lacks what it should tell'));

/** An empty answer counts as an empty list. Anything else that isn't a list is an error. */
export const readList = async <Item>(schema: Schema<Item>, answer: unknown): Promise<Item[]> =>
  listOf(schema)(answer || []) ?? handleError(new Error('A list was expected'));

// Each of these functions reads the response body with the schema, or fails with an `ApiError`.

export const get = async <Value>(schema: Schema<Value>, url: Address) =>
  readAnswer(schema, (await request('GET', url)).data);
export const post = async <Value>(schema: Schema<Value>, url: Address, body: Body, options?: Options) =>
  readAnswer(schema, (await request('POST', url, body, options)).data);
export const put = async <Value>(schema: Schema<Value>, url: Address, body: Body, options?: Options) =>
  readAnswer(schema, (await request('PUT', url, body, options)).data);
export const getList = async <Item>(schema: Schema<Item>, url: Address) =>
  readList(schema, (await request('GET', url)).data);

/** For a record that doesn't exist until something is written to it. A 404 counts as an empty record. */
export async function getIfThere<Value>(schema: Schema<Value>, url: Address) {
  const validateStatus = (code: number) => (code >= 200 && code < 300) || code === 404;
  const { data, status } = await request('GET', url, undefined, { validateStatus });
  return readAnswer(schema, status === 404 ? {} : data);
}

/** For lists that come in pages. The headers have the number of this page and the number of pages. */
export async function getWithHeaders<Item>(schema: Schema<Item>, url: Address): Promise<Paged<Item>> {
  const { data, headers } = await request('GET', url);
  return {
    data: await readList(schema, data),
    headers: { 'total-pages': headers['total-pages'], 'page-number': headers['page-number'] },
  };
}

/** For requests whose answer has no content. */
export async function send(method: Exclude<Method, 'GET'>, url: Address, body?: Body): Promise<void> {
  await request(method, url, body);
}
