import { act, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { LongList } from './LongList';

// A list without a size draws no rows.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const box = (height: number) => () => ({ x: 0, y: 0, width: 400, height });
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: box(900),
    measureFirstChildLayout: box(900),
    measureItemLayout: box(100),
  };
});

beforeEach(() => {
  jest.useFakeTimers();
});

const listOf = (names: string[], start?: number) => (
  <LongList data={names} initialScrollIndex={start} renderItem={({ item }) => <Text>{item}</Text>} />
);

test('a row whose size is told after it has left harms nobody', () => {
  const { rerender } = render(listOf(['溪水', '红茶', '绿茶']));
  const last = screen.UNSAFE_getAllByType(View).find(({ props }) => props.index === 2)?.props;
  rerender(listOf(['溪水']));
  const layout = { x: 0, y: 0, width: 400, height: 120 };
  expect(() => act(() => last?.onLayout({ nativeEvent: { layout } }))).not.toThrow();
  expect(last).toBeDefined();
});

test('a list opens at its end where the row to open at has left', () => {
  render(listOf(['溪水', '红茶'], 2));
  expect(screen.getByText('红茶')).toBeOnTheScreen();
});
