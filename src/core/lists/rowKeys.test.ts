import { idOf, rowKeys } from './rowKeys';

test('each row of a list has a key of its own, also where nothing tells it apart', () => {
  const rows = [{ id: 7, type: 1 }, { id: 7, type: 2 }, { id: 7, type: 1 }, {}, {}];
  const keys = rowKeys(rows, idOf);
  expect(new Set(keys).size).toBe(rows.length);
  // A row further up must not change the keys of those below it.
  expect(rowKeys(rows.slice(1, 3), idOf)).toEqual([keys[1], keys[0]]);
});
