/*
 * Checks how the displays of a form are matched with their inspections, how each status reads to
 * the three audiences, and when a display may be photographed again.
 */
import { mayPhotograph, statusOfDistributor, statusOfStore, statusWhileChecking, unitsOf } from './units';

const inspection = (status?: number, code = 'X_0', id = 1) => ({ id, code, status });

test('each display has the later of its inspections, and keeps apart from its form', () => {
  // Both X_1 inspections fit, and the one later in the list wins. Y_0 belongs to another form name
  // and is left out.
  const found = [inspection(2, 'X_1', 1), inspection(5, 'X_1', 2), inspection(3, 'Y_0', 3)];
  expect(unitsOf({ displayTypeName: 'X' }, '3', found)).toEqual([
    { code: 'X_0' },
    { code: 'X_1', inspection: found[1] },
    { code: 'X_2' },
  ]);
  expect(unitsOf({ displayTypeName: 'X' }, undefined, found)).toEqual([]);
  // Drawn one by one, the displays of a slip of the finger would block the client for a minute.
  expect(unitsOf({ displayTypeName: 'X' }, 50_000, found)).toHaveLength(999);
});

test.each([
  [undefined, '待检核', '已驳回', '其他', false],
  [1, '待检核', '待检核', '待检核', true],
  [2, '待审核', '待审核', '待审核', true],
  [3, '待结算', '待结算', '待结算', false],
  [4, '已结算', '已结算', '已结算', false],
  [5, '其他', '已驳回', '已驳回', true],
  [9, '其他', '已驳回', '其他', false],
])('a photographed display in state %s', (status, checking, distributor, store, again) => {
  expect([statusWhileChecking, statusOfDistributor, statusOfStore].map((name) => name(status))).toEqual([
    checking,
    distributor,
    store,
  ]);
  // With a photo, only states 1, 2 and 5 allow another; without one, every state does.
  const unit = { code: 'X_0', inspection: inspection(status) };
  expect([mayPhotograph(unit, '/a.jpg'), mayPhotograph(unit, undefined)]).toEqual([again, true]);
});
