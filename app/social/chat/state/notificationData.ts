import { json } from '@core/utils/json';
import { object } from '@core/utils/object';
import { messageDataKeys } from './actions';

type Text = string | undefined;

export const isRead = (data: Text): boolean => json.getValue(data, messageDataKeys.READ, false);

/** Searches the JSON text for the mark as the app writes it, since parsing thousands of texts takes too long. */
export const isDismissed = (data: Text = ''): boolean => data.includes(`"${messageDataKeys.DISMISSED}":true`);

/** `size` is in bytes. */
export type Attachment = { url: string; name: string; size: number };
export type NotificationSender = { user_id?: string; nickname?: string; picture?: string };

const isAttachment = (value: unknown): value is Attachment =>
  object.isRecord(value) &&
  typeof value.url === 'string' &&
  typeof value.name === 'string' &&
  typeof value.size === 'number';

const asText = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

/** Leaves out values of an unexpected type. */
export function readNotificationData(data: Text) {
  const sender = json.getValue<Record<string, unknown>>(data, messageDataKeys.SENDER, {});
  return {
    sender: {
      user_id: asText(sender.user_id),
      nickname: asText(sender.nickname),
      picture: asText(sender.picture),
    } satisfies NotificationSender,
    attachments: json.getValue<unknown[]>(data, messageDataKeys.ATTACHMENTS, []).filter(isAttachment),
  };
}
