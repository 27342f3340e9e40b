import React from 'react';
import { act, render, screen } from '@testing-library/react-native';
import { appStyles } from '@/theme';
import { TextSwitch } from './TextSwitch';

// Phones move views outside JavaScript, where a test can't see them.
jest.mock('@core/views/phone/motion', () => {
  const motion = jest.requireActual('@core/views/phone/motion');
  return { ...motion, glide: (value: object, to: number) => motion.glide(value, to, { native: false }) };
});

test('thumb and text change places when the value changes without a press', () => {
  jest.useFakeTimers();
  appStyles.applyDefaultTheme();
  const view = (value: boolean) => <TextSwitch text="Yes" value={value} />;
  const textOffset = () => screen.getByText('Yes').props.style.transform[0].translateX;
  const { rerender } = render(view(false));
  expect(textOffset()).toBeGreaterThan(0);
  rerender(view(true));
  act(() => void jest.advanceTimersByTime(300));
  expect(textOffset()).toBe(0);
  expect(screen.getByRole('switch', { checked: true })).toBeTruthy();
});
