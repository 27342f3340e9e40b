import React from 'react';
import { Text } from 'react-native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { TabView } from './TabView';

const routes = [
  { key: 'a', title: 'Submit' },
  { key: 'b', title: 'History' },
];
const everywhere = { includeHiddenElements: true };

test('a page is drawn when its tab is first pressed, and kept', () => {
  jest.useFakeTimers();
  const onTabPress = jest.fn();
  render(
    <TabView
      routes={routes}
      index={1}
      onTabPress={onTabPress}
      renderScene={({ route, focused }) => <Text>{`${route.title} ${focused ? 'shown' : 'kept'}`}</Text>}
    />,
  );
  expect(screen.getByText('History shown')).toBeTruthy();
  expect(screen.queryByText('Submit kept', everywhere)).toBeNull();

  fireEvent.press(screen.getByRole('tab', { name: 'Submit' }));
  expect(onTabPress).toHaveBeenCalledWith({ route: routes[0] });
  expect(screen.getByText('Submit shown')).toBeTruthy();
  expect(screen.queryByText('History kept')).toBeNull();
  expect(screen.getByText('History kept', everywhere)).toBeTruthy();
});

test('the page stays when tabs come and go before it; the next one takes the place of one that goes itself', () => {
  const tabs = (keys: string) => (
    <TabView
      routes={Array.from(keys, (key) => ({ key, title: key }))}
      index={1}
      renderScene={({ route }) => <Text>{`Page ${route.key}`}</Text>}
    />
  );
  render(tabs('ab'));
  for (const [keys, shown] of [
    ['xab', 'b'],
    ['bc', 'b'],
    ['cd', 'c'],
    ['x', 'x'],
  ] as const) {
    screen.rerender(tabs(keys));
    expect(screen.getByText(/^Page/).props.children).toBe(`Page ${shown}`);
    expect(screen.getByRole('tab', { selected: true })).toHaveAccessibleName(shown);
  }
});
