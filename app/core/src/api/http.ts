import type { AxiosRequestConfig, AxiosResponse } from 'axios';
import { writeAddress, type Address } from './address';
import { handleError } from './apiError';
import { createHeaders, type Headers, type Token } from './configuration';
import type { Paged } from './types';

/** The first screen is drawn without it. */
export const loadClient = async () => (await import('./client')).httpClient;

/** A token stands for the headers that our own services expect; partners are sent only what is given. */
type Identity = Token | Headers;
/** A form may have to read its files first. */
type Body = object | null | Promise<FormData>;
type Options = Pick<AxiosRequestConfig, 'isPaymentRequest'>;
type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

/** What stands in front of a service may answer in its place: with a page, and as if all were well. */
const isPage = (data: unknown) => typeof data === 'string' && /^\s*</.test(data);

async function send<Reply>(
  method: Method,
  address: Address,
  identity: Identity,
  body?: Body,
  options?: Options,
): Promise<AxiosResponse<Reply>> {
  try {
    const url = writeAddress(address);
    const headers = identity && typeof identity === 'object' ? identity : createHeaders(identity);
    const data = (await body) ?? undefined;
    const client = await loadClient();
    const reply = await client.request<Reply>({ ...options, method, url, headers, data });
    if (isPage(reply.data)) throw new Error('A page came in place of data');
    return reply;
  } catch (failure) {
    return handleError(failure);
  }
}

// Each gives the body of the reply, or fails with an ApiError.

export const get = async <Reply>(url: Address, identity: Identity) =>
  (await send<Reply>('GET', url, identity)).data;

export const post = async <Reply>(url: Address, body: Body, identity: Identity, options?: Options) =>
  (await send<Reply>('POST', url, identity, body, options)).data;

export const put = async <Reply>(url: Address, body: Body, identity: Identity) =>
  (await send<Reply>('PUT', url, identity, body)).data;

export const patch = async <Reply>(url: Address, body: Body, identity: Identity) =>
  (await send<Reply>('PATCH', url, identity, body)).data;

export const del = async <Reply>(url: Address, identity: Identity) =>
  (await send<Reply>('DELETE', url, identity)).data;

/** Nothing is an empty list. Anything else but a list would break the screen that draws it. */
async function asList<Item>(data: Item[] | null | ''): Promise<Item[]> {
  const list = data || [];
  return Array.isArray(list) ? list : handleError(new Error('A list was expected'));
}

export const getList = async <Item>(url: Address, identity: Identity): Promise<Item[]> =>
  asList(await get<Item[] | null>(url, identity));

/** For lists that come in pages: the headers say where the list stands. */
export async function getWithHeaders<Item>(url: Address, identity: Identity): Promise<Paged<Item>> {
  const { data, headers } = await send<Item[] | null>('GET', url, identity);
  return {
    data: await asList(data),
    headers: { 'total-pages': headers['total-pages'], 'page-number': headers['page-number'] },
  };
}
