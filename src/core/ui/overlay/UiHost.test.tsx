import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { openSheet } from './openSheet';
import { UiHost } from './UiHost';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

function Counter({ name }: { name: string }) {
  const [count, setCount] = useState(0);
  return <Text onPress={() => setCount(count + 1)}>{`${name} ${count}`}</Text>;
}

test('a sheet that closes under another one takes nothing of it along', async () => {
  render(<UiHost />);
  let closeFirst = () => {};
  act(() => {
    openSheet((close) => {
      closeFirst = close;
      return <Counter name="first" />;
    });
    openSheet(() => <Counter name="second" />);
  });
  fireEvent.press(screen.getByText('second 0'));
  act(() => closeFirst());
  expect(screen.getByText('second 1')).toBeTruthy();
});
