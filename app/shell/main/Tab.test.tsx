import { Profiler } from 'react';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import type { ChatChannel } from '@core/api/types';
import { chatAction } from '@/social/chat/state/actions';
import type { AppAction } from '@/store/state';
import { rootReducer } from '@/root/rootReducer';
import { devicesAction } from '@/smart/state/devices/actions';
import { ChatTabContainer } from './Tab';

const channel = (unreadMessageCount: number): ChatChannel => ({
  url: 'office',
  name: 'Office',
  customType: 'UNIT',
  unreadMessageCount,
});
const saveChannel = (unreadMessageCount: number) =>
  chatAction.saveChannels({ byId: { office: channel(unreadMessageCount) }, allIds: ['office'] });

test('the chat tab is drawn again only when its dot comes or goes', () => {
  const store = createStore(rootReducer);
  const onDraw = jest.fn();
  render(
    <Provider store={store}>
      <Profiler id="tab" onRender={onDraw}>
        <ChatTabContainer icon="chat" label="Chat" tintColor="black" />
      </Profiler>
    </Provider>,
  );
  const countDrawings = (...actions: AppAction[]) => {
    onDraw.mockClear();
    actions.forEach((action) => act(() => void store.dispatch(action)));
    return onDraw.mock.calls.length;
  };
  const message = { messageId: 1, channelUrl: 'office', createdAt: 1, message: 'Hello' };

  expect(countDrawings(saveChannel(0), chatAction.messageReceived(message))).toBe(0);
  expect(countDrawings(devicesAction.fetchDevicesSuccess([{ id: 1, type: 'switch' }]))).toBe(0);
  expect(countDrawings(saveChannel(1))).toBe(1);
  expect(screen.getByTestId('Chat-unread')).toBeTruthy();
  expect(countDrawings(saveChannel(2), saveChannel(3))).toBe(0);
  expect(countDrawings(saveChannel(0))).toBe(1);
  expect(screen.queryByTestId('Chat-unread')).toBeNull();
});
