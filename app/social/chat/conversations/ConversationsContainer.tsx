import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useAppSelector } from '@/store/hooks';
import { unitSelector } from '@/store/unit/selectors';
import type { ChatParams } from '../routes';
import { chatSelector } from '../state/selectors';
import { Conversations } from './Conversations';

export function ConversationsContainer() {
  const navigation = useNavigation<NativeStackNavigationProp<ChatParams>>();
  const unitName = useAppSelector(unitSelector.getUnitName);
  const propertyName = useAppSelector(unitSelector.getPropertyName);
  const channels = useAppSelector((state) =>
    chatSelector.getConversationChannels(state, unitName, propertyName),
  );
  return (
    <Conversations
      channels={channels}
      goToChatView={({ name, url }) =>
        navigation.navigate('ChatView', { channelName: name, channelUrl: url })
      }
    />
  );
}
