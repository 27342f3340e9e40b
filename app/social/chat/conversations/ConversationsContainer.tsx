import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { useAppSelector } from '@/store/hooks';
import { useStoreData } from '@/store/hooks/server';
import { textsSelector } from '@/store/texts/selectors';
import { unitSelector } from '@/store/unit/selectors';
import type { ChatParams } from '../routes';
import { chatAction } from '../state/actions';
import { chatSelector } from '../state/selectors';
import { Conversations } from './Conversations';

export function ConversationsContainer() {
  const navigation = useNavigation<NativeStackNavigationProp<ChatParams>>();
  const unitName = useAppSelector(unitSelector.getUnitName);
  const propertyName = useAppSelector(unitSelector.getPropertyName);
  const drafts = useAppSelector(textsSelector.getDrafts);
  const conversations = useStoreData({
    get: (state) => chatSelector.getConversationChannels(state, unitName, propertyName),
    hasFailed: chatSelector.haveChannelsFailed,
    fetch: chatAction.fetchChannels,
  });
  return (
    <WhenLoaded answer={conversations} failure="Something went wrong.">
      {(channels) => (
        <Conversations
          channels={channels}
          drafts={drafts}
          goToChatView={({ name, url }) =>
            navigation.navigate('ChatView', { channelName: name, channelUrl: url })
          }
        />
      )}
    </WhenLoaded>
  );
}
