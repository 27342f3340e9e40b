import React, { createRef } from 'react';
import { Text } from 'react-native';
import { act, render, screen } from '@testing-library/react-native';
import { ProgressBar, type ProgressBarHandle } from '../loading/ProgressBar';
import { Swiper, type SwiperHandle } from './Swiper';

const getStep = () => screen.getByRole('progressbar').props['aria-valuenow'];

test('a wizard goes page by page, no further than its ends, and its bar follows', () => {
  const bar = createRef<ProgressBarHandle>();
  const visited: number[] = [];
  let pager: SwiperHandle | undefined;
  render(
    <>
      <ProgressBar ref={bar} numberOfSteps={3} />
      <Swiper
        index={1}
        onMounted={(handle) => {
          pager = handle;
        }}
        onIndexChanged={(index) => {
          visited.push(index);
          bar.current?.step(index);
        }}
      >
        <Text>amount</Text>
        <Text>method</Text>
        <Text>review</Text>
      </Swiper>
    </>,
  );
  const move = (offset: number) => act(() => pager?.scrollBy(offset));
  const readable = () => ['amount', 'method', 'review'].filter((page) => screen.queryByText(page));

  move(1);
  expect(getStep()).toBe(3);
  expect(readable()).toEqual(['review']);
  move(1);
  move(-2);
  expect(getStep()).toBe(1);
  expect(readable()).toEqual(['amount']);
  expect(visited).toEqual([2, 0]);
});
