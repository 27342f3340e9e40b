import type { ChatChannel } from '@core/api/types';
import { tracker } from '@core/services/tracker';
import { List } from '@core/views/lists/List';
import { fieldOf } from '@/store/texts/actions';
import type { Draft } from '@/store/texts/reducer';
import { appStyles, createThemedStyles } from '@/theme';
import type { TrackingEvent } from '@/vocabulary/trackingEvents';
import { ChatRow } from '../parts/ChatRow';
import { channelTypes } from '../state/actions';

type Props = {
  channels: readonly ChatChannel[];
  /** By field. */
  drafts: Readonly<Record<string, Draft>>;
  goToChatView: (channel: ChatChannel) => void;
};

const events: Partial<Record<string, TrackingEvent>> = {
  [channelTypes.TOLVA_BOT]: 'CHAT_BEXO_CLICKED',
  [channelTypes.PROPERTY_MANAGER_RESIDENT]: 'CHAT_PM_CLICKED',
};

export function Conversations({ channels, drafts, goToChatView }: Props) {
  function open(channel: ChatChannel) {
    const event = events[channel.customType];
    if (event) tracker.logEvent(event);
    goToChatView(channel);
  }
  /** Also shows a refused message: it is back in the conversation's text field, where it is easily missed. */
  function getMessage({ url, lastMessage }: ChatChannel) {
    const draft = drafts[fieldOf.conversation(url)];
    return draft?.isUnsent ? `Not sent: ${draft.words}` : lastMessage?.message;
  }
  return (
    <List
      data={channels}
      style={styles.list}
      keyExtractor={({ url }) => url}
      renderItem={({ item }) => (
        <ChatRow
          title={item.name}
          message={getMessage(item)}
          createdAt={item.lastMessage?.createdAt}
          profileUri={
            item.customType === channelTypes.TOLVA_BOT ? undefined : item.lastMessage?.sender.profileUrl
          }
          profileIcon={item.customType === channelTypes.TOLVA_BOT ? 'sparkles' : undefined}
          highlighted={item.unreadMessageCount > 0}
          onPress={() => open(item)}
        />
      )}
    />
  );
}

const styles = createThemedStyles({ list: { flex: 1, backgroundColor: appStyles.theme.background } });
