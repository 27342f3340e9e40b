import { Text } from 'react-native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { lazyView } from './lazyView';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const failed = (retry: () => void) => <Text onPress={retry}>Try again</Text>;

test('shows that it loads only when that takes long, and tries again when the network is back', async () => {
  const load = jest.fn(async () => ({ default: ({ name }: { name: string }) => <Text>Hello {name}</Text> }));
  load.mockRejectedValueOnce(new Error('offline'));
  const Greeting = lazyView(load, { waiting: () => <Text>…</Text> });

  render(<Greeting name="Ada" />);
  expect(screen.toJSON()).toBeNull();
  await pass(1000);
  expect(screen.getByText('…')).toBeTruthy();
  await pass(3000);
  expect(screen.getByText('Hello Ada')).toBeTruthy();

  render(<Greeting name="Bo" />);
  expect(screen.getByText('Hello Bo')).toBeTruthy();
  expect(load).toHaveBeenCalledTimes(2);
});

test('what could not be loaded is loaded again when the resident asks for it', async () => {
  const load = jest.fn(async () => ({ default: () => <Text>Hello</Text> }));
  load.mockRejectedValueOnce(new Error('offline'));
  const Greeting = lazyView(load, { failed });

  render(<Greeting />);
  await pass(0);
  fireEvent.press(screen.getByText('Try again'));
  await pass(0);
  expect(screen.getByText('Hello')).toBeTruthy();
});

test('a view that fails takes only itself along, and can be tried again', async () => {
  jest.spyOn(console, 'error').mockImplementation(); // React tells what was caught
  let name: unknown = { odd: 'record' };
  const Unit = async () => ({ default: () => <Text>{name as string}</Text> });
  const Screen = lazyView(Unit, { failed });
  const Row = lazyView(Unit, { standIn: () => <Text>As it was</Text> });
  const Badge = lazyView(Unit);

  render(
    <>
      <Text>Header</Text>
      <Screen />
      <Row />
      <Badge />
    </>,
  );
  await pass(0);
  const getTexts = () => screen.getAllByText(/./).map((text) => text.props.children);
  expect(getTexts()).toEqual(['Header', 'Try again', 'As it was']);

  name = '1C';
  fireEvent.press(screen.getByText('Try again'));
  expect(getTexts()).toEqual(['Header', '1C', 'As it was']);
  jest.mocked(console.error).mockRestore();
});
