import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { CascadePicker } from './CascadePicker';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

const brands = [{ value: 5, label: '溪澄', children: [{ value: 51, label: '茶' }] }];

/** A list draws its rows a moment later. */
const drawn = () => act(() => new Promise((done) => setTimeout(done)));

async function press(element: Parameters<typeof fireEvent.press>[0]) {
  fireEvent.press(element);
  await drawn();
}

async function openPicker(
  choice: Pick<ComponentProps<typeof CascadePicker>, 'data' | 'chooseData' | 'clear'>,
) {
  const close = jest.fn();
  render(<CascadePicker visible title="品牌" {...choice} close={close} />);
  await drawn();
  return close;
}

test.each([
  ['whose record has not arrived', { data: [], chooseData: 5 }],
  ['that a search or a short list leaves out', { data: brands, chooseData: 7 }],
  ['whose upper level was looked at', { data: brands, chooseData: [5, 51] }],
])('a choice %s survives a look into the picker', async (_case, choice) => {
  const close = await openPicker(choice);
  for (const level of screen.queryAllByRole('tab')) await press(level);
  await press(screen.getByLabelText('关闭'));
  expect(close.mock.calls).toEqual([[undefined]]);
});

test('清空 takes the choice back', async () => {
  const close = await openPicker({ data: brands, chooseData: 5, clear: true });
  await press(screen.getByText('清空'));
  expect(close).toHaveBeenLastCalledWith([]);
});
