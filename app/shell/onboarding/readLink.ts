import type { AuthInfo } from '@core/api/types';
import type { LinkParams } from '@core/platform/attribution';
import { object } from '@core/utils/object';
import { authAction, type AuthAction } from '@/store/authorization/actions';
import { textsOf } from './linkFields';

function readAuthInfo(data: unknown): AuthInfo {
  const { id = '', id_token = '', refresh_token = '', ...look } = textsOf(data);
  const payment_token_info = textsOf(object.isRecord(data) && data.payment_token_info);
  return { ...look, id, id_token, refresh_token, payment_token_info };
}

/** Returns the action that the link asks for, or nothing if the app wasn't opened by a link. */
export function readLink(params: LinkParams): AuthAction | undefined {
  if (!params['+clicked_branch_link']) return undefined;
  if (params.mode === 'login') return authAction.loginWithInfo(readAuthInfo(params.data));
  const { token, ...invited } = textsOf(params);
  return token === undefined ? undefined : authAction.validateSignUpLink({ ...invited, token });
}
