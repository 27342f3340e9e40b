import React, { useState } from 'react';
import { Text } from 'react-native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { List } from './List';

function Counter() {
  const [count, setCount] = useState(0);
  return <Text onPress={() => setCount(count + 1)}>{`Pressed ${count}`}</Text>;
}

test('what was done in the header outlives a new drawing of the list', () => {
  const list = (data: string[]) => (
    <List data={data} renderItem={({ item }) => <Text>{item}</Text>} renderHeader={() => <Counter />} />
  );
  render(list(['One']));
  fireEvent.press(screen.getByText('Pressed 0'));
  screen.rerender(list(['One', 'Two']));
  expect(screen.getByText('Pressed 1')).toBeTruthy();
});
