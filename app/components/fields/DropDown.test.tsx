import React from 'react';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { OverlayHost } from '@core/views/overlays/overlay';
import { appStyles } from '@/theme';
import { testIds } from '@/vocabulary/testIds';
import { DropDown } from './DropDown';

beforeAll(() => {
  jest.useFakeTimers();
  appStyles.applyDefaultTheme();
});

const press = (name: string) => fireEvent.press(screen.getByLabelText(name));
const isOpen = () =>
  screen.getByLabelText('Category', { includeHiddenElements: true }).props.accessibilityState.expanded;

test('a branch of the tree opens, a leaf is chosen and closes the dialog', () => {
  const onSelect = jest.fn();
  const kitchen = { name: 'kitchen', next_level: [{ id: 7, name: 'leaking_tap', dependent_value: 'x' }] };
  render(
    <OverlayHost>
      <DropDown nested title="Category" options={[kitchen]} onSelect={onSelect} />
    </OverlayHost>,
  );
  press('Category');
  expect(screen.queryByLabelText('Leaking tap')).toBeNull();
  press('Kitchen');
  expect(onSelect).not.toHaveBeenCalled();
  press('Leaking tap');
  expect(onSelect.mock.calls).toEqual([[{ id: 7, name: 'leaking_tap' }]]);
  expect(isOpen()).toBe(false);
});

test('a flat option is handed back whole; a disabled one keeps the dialog open', () => {
  const onSelect = jest.fn();
  const options = [
    { name: 'Sold out', disabled: true },
    { name: 'Pool', facility: 12 },
  ];
  render(
    <OverlayHost>
      <DropDown title="Category" options={options} onSelect={onSelect} />
    </OverlayHost>,
  );
  press('Category');
  press('Sold out');
  expect(isOpen()).toBe(true);
  press('Pool');
  expect(onSelect.mock.calls).toEqual([[options[1]]]);

  press('Category');
  fireEvent.press(screen.getByTestId(`${testIds.workOrder.OPTIONS}-backdrop`));
  expect(isOpen()).toBe(false);
  expect(onSelect).toHaveBeenCalledTimes(1);
});
