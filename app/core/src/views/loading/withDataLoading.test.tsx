import React from 'react';
import { Text } from 'react-native';
import { render, screen } from '@testing-library/react-native';
import { withDataLoading } from './withDataLoading';

const Loading = () => <Text>loading</Text>;
const Unit = (props: { id: number }) => <Text>{JSON.stringify(props)}</Text>;

test('asks once, shows the loading view meanwhile, then the screen with its own inputs', () => {
  const UnitScreen = withDataLoading(Loading)(Unit);
  const fetchData = jest.fn();
  render(<UnitScreen id={1} isFetching fetchData={fetchData} />);
  expect(screen.getByText('loading')).toBeOnTheScreen();
  screen.rerender(<UnitScreen id={2} isFetching={false} fetchData={fetchData} />);
  expect(screen.getByText('{"id":2}')).toBeOnTheScreen();
  expect(fetchData).toHaveBeenCalledTimes(1);
});

test('the options decide what is asked for, and when again', () => {
  const asked: number[] = [];
  const UnitScreen = withDataLoading(Loading)(Unit, {
    fetchData: ({ id }) => asked.push(id),
    shouldFetchOnComponentDidUpdate: (props, previous) => props.id !== previous.id,
  });
  const fetchData = jest.fn();
  render(<UnitScreen id={1} fetchData={fetchData} />);
  screen.rerender(<UnitScreen id={1} fetchData={fetchData} />);
  screen.rerender(<UnitScreen id={2} fetchData={fetchData} />);
  expect(asked).toEqual([1, 2]);
  expect(fetchData).not.toHaveBeenCalled();
});
