import { useEffect, useRef, useState } from 'react';
import {
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ChatChannel } from '@core/api/types';
import { useNow } from '@core/hooks/useNow';
import { time } from '@core/utils/time';
import { KeyboardAvoidingView } from '@core/views/phone/KeyboardAvoidingView';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import type { ServerData } from '@/store/hooks/server';
import { fieldOf } from '@/store/texts/actions';
import { appStyles, createThemedStyles } from '@/theme';
import { Composer } from '../../parts/Composer';
import { LoadMore } from '../parts/LoadMore';
import type { FormattedMessage } from '../state/selectors';
import { Bubble, getBubbleId } from './Bubble';
import { type MessageRow, toRows } from './rows';
import { StatusBar } from './StatusBar';

type Props = {
  conversation: ServerData<ChatChannel>;
  me: string;
  /** Newest first. */
  messages: readonly FormattedMessage[];
  isConnecting: boolean;
  isLoadingPrevious: boolean;
  /** What the resident has written can't be sent at the moment. */
  isHeldUp: boolean;
  sendMessage: (text: string) => void;
  loadPreviousMessages: () => void;
};

export function ChatView({ conversation, messages, isConnecting, sendMessage, ...props }: Props) {
  const { bottom } = useSafeAreaInsets();
  const { data: channel } = conversation;
  const canWrite = channel && !channel.metaData?.r_roles?.includes('resident');
  return (
    <KeyboardAvoidingView>
      <View style={styles.conversation}>
        <WhenLoaded answer={conversation} failure="Something went wrong.">
          {() => messages.length > 0 && <Messages messages={messages} {...props} />}
        </WhenLoaded>
        {isConnecting && <StatusBar text="Connecting..." />}
      </View>
      {canWrite ? (
        <Composer
          field={fieldOf.conversation(channel.url)}
          placeholder="Message"
          trims
          onSend={sendMessage}
        />
      ) : (
        <View style={{ height: bottom }} />
      )}
    </KeyboardAvoidingView>
  );
}

type MessagesProps = Pick<
  Props,
  'me' | 'messages' | 'isLoadingPrevious' | 'isHeldUp' | 'loadPreviousMessages'
>;

/** Opens at the newest message. Loading older ones above doesn't move those in sight. */
function Messages({ me, messages, isHeldUp, isLoadingPrevious, loadPreviousMessages }: MessagesProps) {
  const rows = toRows(messages);
  const today = time.getToday(useNow());
  const { list, ...following } = usePlace(messages[0]);
  return (
    <View style={styles.fill} {...readInOrder(rows)}>
      <FlashList
        {...following}
        ref={list}
        data={rows}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          <Bubble
            key={today} // renders again at midnight, when "Today" becomes "Yesterday"
            row={item}
            isOwn={item.message.user._id === me}
            isHeldUp={isHeldUp && item.message.isSending}
          />
        )}
        maintainVisibleContentPosition={position}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="interactive"
        contentContainerStyle={styles.messages}
        ListHeaderComponent={
          <LoadMore
            text="Load earlier messages"
            isLoading={isLoadingPrevious}
            onPress={loadPreviousMessages}
          />
        }
      />
    </View>
  );
}

/** This close to its end the list counts as scrolled to the end. */
const NEAR = 40;

/**
 * Keeps the newest message in sight when the list gets lower (keyboard, long text), and scrolls to a message that the
 * resident sends. Also restores the position after another screen covered this one: browsers forget it, since a covered
 * list has no height.
 */
function usePlace(newest: FormattedMessage | undefined) {
  const list = useRef<FlashListRef<MessageRow>>(null);
  const place = useRef({ isAtEnd: true, index: 0 });
  const [isCovered, setCovered] = useState(false);
  useEffect(() => {
    const { isAtEnd, index } = place.current;
    if (!isCovered && !isAtEnd) void list.current?.scrollToIndex({ index, animated: false });
  }, [isCovered]); // only once the list is visible again: covered rows have no height
  const sending = newest?.isSending ? newest._id : undefined;
  useEffect(() => {
    if (sending) list.current?.scrollToEnd({ animated: true });
  }, [sending]);
  return {
    list,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      if (isCovered || layoutMeasurement.height === 0) return;
      const isAtEnd = contentSize.height - contentOffset.y - layoutMeasurement.height < NEAR;
      place.current = { isAtEnd, index: list.current?.getFirstVisibleIndex() ?? 0 };
    },
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      setCovered(nativeEvent.layout.height === 0);
      if (place.current.isAtEnd) list.current?.scrollToEnd({ animated: false });
    },
  };
}

/** The list recycles its rows, so their order in browsers is arbitrary. This tells screen readers the right one. */
const readInOrder = (rows: readonly MessageRow[]): object => ({
  'aria-owns': rows.map(({ message }) => getBubbleId(message)).join(' '),
});

const keyOf = ({ message }: MessageRow) => message._id;
const position = {
  startRenderingFromBottom: true,
  autoscrollToBottomThreshold: 0.2,
  animateAutoScrollToBottom: false, // with thousands of new messages it would stop on the way
};

const { space } = appStyles;
const styles = createThemedStyles({
  conversation: { flex: 1 },
  fill: { flex: 1 },
  messages: { paddingBottom: space.m },
});
