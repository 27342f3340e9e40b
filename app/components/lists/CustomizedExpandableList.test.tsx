import React from 'react';
import { Text } from 'react-native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { CustomizedExpandableList, type Category } from './CustomizedExpandableList';

type Room = Category<{ name: string }>;

const list = (kitchen: Room, ...others: Room[]) => (
  <CustomizedExpandableList<{ name: string }>
    data={[...others, { category: 'kitchen', next_level: [{ name: 'oven' }], ...kitchen }]}
    renderCategory={(children, category, opened) => (
      <Text>{`${category} ${children.length} ${opened ? 'open' : 'closed'}`}</Text>
    )}
    renderCategoryItem={({ name }) => <Text>{name}</Text>}
  />
);

test('a press opens and closes a category, and so does a change of its data', () => {
  render(list({}));
  expect(screen.queryByText('oven')).toBeNull();

  fireEvent.press(screen.getByText('kitchen 1 closed'));
  expect(screen.getByText('oven')).toBeOnTheScreen();

  screen.rerender(list({}, { category: 'bathroom' })); // another one above doesn't close it
  expect(screen.getByText('bathroom 0 closed')).toBeOnTheScreen();
  expect(screen.getByText('oven')).toBeOnTheScreen();

  screen.rerender(list({ opened: true }));
  fireEvent.press(screen.getByText('kitchen 1 open'));
  expect(screen.queryByText('oven')).toBeNull();

  screen.rerender(list({ opened: false }));
  screen.rerender(list({ opened: true }));
  expect(screen.getByText('oven')).toBeOnTheScreen();
});
