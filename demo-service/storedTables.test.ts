import { packed, unpacked } from './storedTables';

const row = (id: number, name = '') => ({ id, name });
const old = [row(1), row(2), row(3)];

test.each([
  ['a changed row', [row(1), row(2, 'b'), row(3)], 1],
  ['new rows at both ends', [row(9), row(1), row(2), row(3), row(8)], 2],
  ['a row less', [row(1), row(3)], 0],
  ['rows in another order', [row(3), row(1), row(2)], 3],
  ['a new row between old ones', [row(1), row(9), row(2), row(3)], 4],
  ['nothing but new rows', [row(7)], 1],
  ['an emptied table', [], 0],
  ['rows without ids', [{ name: 'a' }, { name: 'b' }], 2],
])('%s comes back as it was stored', (_, now, rowsStored) => {
  const text = JSON.stringify(old);
  const stored = JSON.stringify(packed(now, text));
  expect(unpacked(JSON.parse(stored), text)).toEqual(now);
  expect(stored.match(/"name"/g)?.length ?? 0).toBe(rowsStored);
});
