import {
  allGoods,
  type ColumnState,
  pressCategory,
  pressFirst,
  pressTab,
  restored,
  shownCategories,
} from './categoryColumn';

const categories = [
  { id: 1, name: '饮料' },
  { id: 2, pid: 1, name: '水' },
  { id: 3, pid: 2, name: '苏打水' },
  { id: 4, pid: 0, name: '乳品' },
];
const names = (state: ColumnState, kind: 'flat' | 'tree') =>
  shownCategories(categories, state, kind).map(({ name }) => name);

test('the tree opens level by level and comes back to the top without a new list', () => {
  expect(names(allGoods, 'tree')).toEqual(['饮料', '乳品']);
  const drinks = pressCategory(1, 'tree');
  expect(names(drinks, 'tree')).toEqual(['水']);
  const back = pressFirst(drinks);
  expect(back).toMatchObject({ listed: 1, marked: false, inside: false });
  expect(names(back, 'tree')).toEqual(['饮料', '乳品']);
  expect(pressFirst(back)).toEqual(allGoods);
});

test('the flat column keeps all its categories', () => {
  expect(names(pressCategory(2, 'flat'), 'flat')).toHaveLength(4);
  expect(pressCategory(2, 'flat').inside).toBe(true);
  expect(pressCategory(2, 'plain').inside).toBe(false);
});

test('a tab leaves the tree where it is', () => {
  const now = pressTab<'new'>(pressCategory(1, 'tree'), 'new');
  expect(now).toMatchObject({ listed: 'new', parentId: 1 });
});

test('a remembered category comes back; one that is gone leaves an empty column', () => {
  expect(restored(categories, { id: 2, name: '水' })).toMatchObject({ listed: 2, parentId: 2, inside: true });
  const gone = restored(categories, { id: 9, name: '旧' });
  expect([gone.listed, names(gone, 'tree')]).toEqual(['all', []]);
});
