import type { AuthInfo } from '@core/api/types';
import type { LinkParams } from '@core/platform/attribution';
import { object } from '@core/utils/object';
import { authAction, type AuthAction } from '@/store/authorization/actions';

type Texts = Partial<Record<string, string>>;

/** Anybody can write a link, so nothing but texts is taken over from it. */
function textsOf(record: unknown): Texts {
  const fields = Object.entries(object.isRecord(record) ? record : {});
  const isPlain = ([, value]: [string, unknown]) => typeof value === 'string' || typeof value === 'number';
  return Object.fromEntries(fields.filter(isPlain).map(([name, value]) => [name, String(value)]));
}

function readAuthInfo(data: unknown): AuthInfo {
  const { id = '', id_token = '', refresh_token = '', ...look } = textsOf(data);
  const payment_token_info = textsOf(object.isRecord(data) && data.payment_token_info);
  return { ...look, id, id_token, refresh_token, payment_token_info };
}

/** What a link that was followed into the app asks for; nothing when the app was opened in another way. */
export function readLink(params: LinkParams): AuthAction | undefined {
  if (!params['+clicked_branch_link']) return undefined;
  if (params.mode === 'login') return authAction.loginWithInfo(readAuthInfo(params.data));
  const { token, ...invited } = textsOf(params);
  return token === undefined ? undefined : authAction.validateSignUpLink({ ...invited, token });
}
