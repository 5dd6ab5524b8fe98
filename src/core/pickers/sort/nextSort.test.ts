import { nextSort, type SortOption } from './nextSort';

const options: SortOption[] = [
  { title: '价格', sort: '' },
  { title: '库存', sort: 'down' },
];

test('three taps go up, down and back to no order', () => {
  const taps = [0, 1, 2].reduce<SortOption[][]>(
    (lists) => [...lists, nextSort(lists.at(-1) ?? options, '价格')],
    [],
  );
  expect(taps.map(([price]) => price?.sort)).toEqual(['up', 'down', '']);
  expect(taps.map(([, stock]) => stock?.sort)).toEqual(['down', 'down', 'down']);
});

test('in a single choice the others lose their order', () => {
  expect(nextSort(options, '价格', false)).toEqual([
    { title: '价格', sort: 'up' },
    { title: '库存', sort: '' },
  ]);
});
