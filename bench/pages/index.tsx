import { useState } from 'react';
import { Text, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { registerRootComponent } from 'expo';
import { List } from '@core/views/lists/List';
import { CustomizedListItem } from '@/components/lists/CustomizedListItem';
import { TextInputWithMask } from '@/components/fields/TextInputWithMask';
import { ChatView } from '@/social/chat/conversation/ChatView';
import type { FormattedMessage } from '@/social/chat/state/selectors';
import { appStyles } from '@/theme';
import { timeStore } from './store';

appStyles.applyDefaultTheme();

const rows = Array.from({ length: 2000 }, (_, index) => ({
  text: `Row ${index}`,
  value: `${index % 7} days ago`,
}));

const LongList = () => (
  <View style={{ height: 844 }}>
    <List
      data={rows}
      renderItem={({ item, index }) => <CustomizedListItem {...item} index={index} />}
      testID="ready"
    />
  </View>
);

function MaskedField() {
  const [value, setValue] = useState('');
  return (
    <TextInputWithMask
      testID="ready"
      maskType="custom"
      maskOptions={{ mask: '(999) 999-9999' }}
      label="Phone"
      value={value}
      onChangeText={setValue}
    />
  );
}

const message = (_: unknown, index: number): FormattedMessage => ({
  _id: String(10_000 - index),
  text:
    index % 3
      ? 'Is the pool open on Sunday?'
      : 'It is, from nine to six. Please bring your own towel and a key.',
  createdAt: Date.now() - index * 20 * 60_000,
  isSending: false,
  user: { _id: String(index % 3), name: 'Ada Lovelace', role: 'resident', avatar: undefined },
});
const noAction = () => {};
/** A conversation without a text field, which would need the store. */
const readOnly = {
  url: 'office',
  name: 'The office',
  customType: 'UNIT',
  unreadMessageCount: 0,
  metaData: { r_roles: 'resident' },
};

/** Opens when it is pressed, as from the list of conversations. */
function Conversation() {
  const [messages] = useState(() => Array.from({ length: 10_000 }, message));
  const [isOpen, setOpen] = useState(false);
  if (!isOpen)
    return (
      <Text testID="ready" onPress={() => setOpen(true)}>
        Open
      </Text>
    );
  return (
    <SafeAreaProvider>
      <View style={{ height: 844 }}>
        <ChatView
          conversation={{ data: readOnly, hasFailed: false, refetch: noAction }}
          me="0"
          messages={messages}
          isConnecting={false}
          isLoadingPrevious={false}
          isHeldUp={false}
          sendMessage={noAction}
          loadPreviousMessages={noAction}
        />
      </View>
    </SafeAreaProvider>
  );
}

/** The bench calls `window.timeStore` on this page. */
const Store = () => <Text testID="ready">Store</Text>;
Object.assign(window, { timeStore });

const pages: Record<string, React.ComponentType> = {
  '/list': LongList,
  '/field': MaskedField,
  '/conversation': Conversation,
  '/store': Store,
};

registerRootComponent(pages[location.pathname] ?? Store);
