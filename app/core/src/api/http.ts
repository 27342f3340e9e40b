import type { AxiosRequestConfig, AxiosResponse } from 'axios';
import type { Address, Sender } from './address';
import { handleError } from './apiError';
import { getOwnToken } from './authRefresh';
import { createHeaders } from './configuration';
import type { Paged } from './types';
import { withoutNulls } from './withoutNulls';

/** The first screen is drawn without it. */
export const loadClient = async () => (await import('./client')).httpClient;

/** A form may have to read its files first. */
type Body = object | null | Promise<FormData>;
type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

/** What stands in front of a service may answer in its place: with a page, and as if all were well. */
const isPage = (data: unknown) => typeof data === 'string' && /^\s*</.test(data);

function identify(sender: Sender): Pick<AxiosRequestConfig, 'headers' | 'isPaymentRequest'> {
  if (typeof sender === 'object')
    return { headers: 'token' in sender ? createHeaders(sender.token) : sender.headers };
  const isPaymentRequest = sender === 'payments';
  return { headers: createHeaders(getOwnToken(isPaymentRequest)), isPaymentRequest };
}

/** The reply as it came, with its nulls. */
async function request<Reply>(method: Method, address: Address, body?: Body): Promise<AxiosResponse<Reply>> {
  try {
    const url = address.write();
    const identity = identify(address.sender); // before anything is waited for: the next resident isn't meant
    const data = (await body) ?? undefined;
    const client = await loadClient();
    const reply = await client.request<Reply>({ ...identity, method, url, data });
    if (isPage(reply.data)) throw new Error('A page came in place of data');
    return reply;
  } catch (failure) {
    return handleError(failure);
  }
}

async function send<Reply>(...asked: Parameters<typeof request>): Promise<AxiosResponse<Reply>> {
  const reply = await request<Reply>(...asked);
  return { ...reply, data: withoutNulls(reply.data) };
}

// Each gives the body of the reply, or fails with an ApiError.

export const get = async <Reply>(url: Address) => (await send<Reply>('GET', url)).data;
/** For records that are sent back whole: there a null is a value. */
export const getAsItIs = async <Reply>(url: Address) => (await request<Reply>('GET', url)).data;
export const post = async <Reply>(url: Address, body: Body) => (await send<Reply>('POST', url, body)).data;
export const put = async <Reply>(url: Address, body: Body) => (await send<Reply>('PUT', url, body)).data;
export const patch = async <Reply>(url: Address, body: Body) => (await send<Reply>('PATCH', url, body)).data;
export const del = async <Reply>(url: Address) => (await send<Reply>('DELETE', url)).data;

/** Nothing is an empty list. Anything else but a list would break the screen that draws it. */
async function asList<Item>(data: Item[] | null | ''): Promise<Item[]> {
  const list = data || [];
  return Array.isArray(list) ? list : handleError(new Error('A list was expected'));
}

export const getList = async <Item>(url: Address): Promise<Item[]> => asList(await get<Item[] | null>(url));

/** For lists that come in pages: the headers say where the list stands. */
export async function getWithHeaders<Item>(url: Address): Promise<Paged<Item>> {
  const { data, headers } = await send<Item[] | null>('GET', url);
  return {
    data: await asList(data),
    headers: { 'total-pages': headers['total-pages'], 'page-number': headers['page-number'] },
  };
}
