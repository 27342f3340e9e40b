import React, { createRef } from 'react';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { OverlayHost } from '@core/views/overlays/overlay';
import { BottomSheetWithButtons, type SheetHandle } from './BottomSheetWithButtons';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

type Props = Partial<React.ComponentProps<typeof BottomSheetWithButtons>>;

function open(props: Props) {
  const sheet = createRef<SheetHandle>();
  render(
    <OverlayHost>
      <BottomSheetWithButtons ref={sheet} testID="sheet" titleText="Sure?" buttons={[]} {...props} />
    </OverlayHost>,
  );
  act(() => sheet.current?.show());
}
function tapBeside() {
  fireEvent.press(screen.getByTestId('sheet-backdrop', { includeHiddenElements: true }));
  act(() => void jest.advanceTimersByTime(1000)); // it slides out
}
const isShown = () => !!screen.queryByText('Sure?');

test('opened by its handle, a tap beside it closes it', () => {
  open({});
  expect(isShown()).toBe(true);
  tapBeside();
  expect(isShown()).toBe(false);
});

test('with an answer of its own to the tap, the caller closes it', () => {
  const onBackdropPress = jest.fn();
  open({ onBackdropPress });
  tapBeside();
  expect(onBackdropPress).toHaveBeenCalledTimes(1);
  expect(isShown()).toBe(true);
});

test.each([true, false])('held by isVisible %s, neither the handle nor a tap changes it', (isVisible) => {
  open({ isVisible });
  expect(isShown()).toBe(isVisible);
  if (isVisible) tapBeside();
  expect(isShown()).toBe(isVisible);
});
