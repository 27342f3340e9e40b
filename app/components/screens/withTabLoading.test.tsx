import React, { useState } from 'react';
import { Text } from 'react-native';
import { act, render, screen } from '@testing-library/react-native';
import { withTabLoading } from './withTabLoading';

test('a tab appears with its data, never empty before', () => {
  const drawn: string[] = [];
  const Tab = withTabLoading(({ data }: { data?: string }) => {
    drawn.push(data ?? 'There is nothing');
    return <Text>{data}</Text>;
  });
  let answer: (data: string) => void = () => undefined;
  function Screen() {
    const [isFetching, setFetching] = useState(false);
    const [data, setData] = useState<string>();
    answer = (next) => {
      setData(next);
      setFetching(false);
    };
    return <Tab focused isFetching={isFetching} fetchData={() => setFetching(true)} data={data} />;
  }
  render(<Screen />);
  act(() => answer('A parcel'));
  expect(screen.getByText('A parcel')).toBeTruthy();
  expect(new Set(drawn)).toEqual(new Set(['A parcel']));
});
