import { navigation } from '@core/services/navigation';

/** The url of the conversation on the screen. */
export function getActiveChatView(): string | undefined {
  const screen = navigation.getCurrentScreen();
  if (screen?.name !== 'ChatView' || !screen.params) return undefined;
  const channelUrl: unknown = Reflect.get(screen.params, 'channelUrl');
  return typeof channelUrl === 'string' ? channelUrl : undefined;
}
