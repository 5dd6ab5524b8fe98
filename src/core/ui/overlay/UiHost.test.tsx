import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { confirm } from './dialogs';
import { openSheet } from './openSheet';
import { endStay, presentStay, toast } from './toast';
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

test('whoever steps back is held up neither by what he waited for nor by what follows from it', () => {
  render(<UiHost />);
  const here = presentStay();
  act(() => void toast.blocking('正在读取'));
  expect(screen.getByText('正在读取')).toBeTruthy();
  act(endStay);
  act(() => void toast.blocking('上传中', here));
  expect(screen.queryByText(/正在读取|上传中/)).toBeNull();
});

test('nothing is said to be on its way while the user is asked about it', async () => {
  render(<UiHost />);
  act(() => void toast.loading('正在提交'));
  expect(screen.getByText('正在提交')).toBeTruthy();
  act(() => void confirm({ text: '再次上传吗？' }));
  expect(screen.getByText('再次上传吗？')).toBeTruthy();
  expect(screen.queryByText('正在提交')).toBeNull();
});
