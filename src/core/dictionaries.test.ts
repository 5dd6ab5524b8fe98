/*
 * Checks `getTypeName` with number and string ids, empty, null and undefined ones, unknown ids and
 * an entry with a sign.
 */
import { cgjsTP, cxTP, djTP, getTypeName, gzTP } from './dictionaries';

test.each([
  [djTP, 2, ''],
  [djTP, '3', '待审核'],
  [djTP, '', '草稿'],
  [djTP, null, ''],
  [djTP, undefined, ''],
  [cgjsTP, 0, '待交账'],
  [cgjsTP, null, '待交账'],
  [cgjsTP, 2, '待对账'],
  [cgjsTP, 5, ''],
  [gzTP, -1, '不关注'],
  [cxTP, 4, '定向预收款'],
  [cxTP, '04', ''],
])('%#: id %p', (types, id, name) => expect(getTypeName(types, id)).toBe(name));
