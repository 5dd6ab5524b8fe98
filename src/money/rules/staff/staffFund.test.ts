import { entryAmount, newStaffEntry, type StaffEntry, staffEntryBody, staffEntryProblems } from './staffFund';

test.each([
  [1, 0, '-0'],
  [3, 0, '0'],
  [3, 12, '-12'],
  ['5', 12, '-12'],
  [2, 12, '12'],
  [4, 12.5, '12.5'],
  [9, 12, ''],
])('an entry of type %s and %s reads "%s"', (type, money, shown) => {
  expect(entryAmount(type, money)).toBe(shown);
});

const paid = { type: '1', money: '100', accountId: 2, payerId: 4, receiver: '6222020200112233445' };

test.each<[Partial<StaffEntry>, string | undefined]>([
  [{}, '请选择结算类型！'],
  [{ type: '1' }, '请填写结算金额！'],
  [{ ...paid, money: 'abc' }, '请填写结算金额！'],
  [{ ...paid, accountId: undefined, payerId: undefined }, '请填写付款账户！'],
  [{ ...paid, payerId: undefined }, '请填写付款人！'],
  [{ ...paid, receiver: '' }, '请填写收款账户！'],
  [paid, undefined],
  [{ type: '4', money: '0' }, undefined],
])('entry %j', (fields, words) => {
  expect(staffEntryProblems({ ...newStaffEntry, ...fields })[0]?.text).toBe(words);
});

test('who pays is told of wages alone', () => {
  const staff = [{ id: 4, name: '赵敏' }];
  const sent = (type: string) => staffEntryBody({ ...newStaffEntry, ...paid, type }, 7, staff);
  expect(sent('1')).toEqual({
    type: '1',
    money: '100',
    workerId: 7,
    note: '',
    accountId: '2',
    reserved2: '4',
    reserved3: '赵敏',
    reserved4: '6222020200112233445',
  });
  expect(sent('5')).toMatchObject({ accountId: null, reserved2: null, reserved3: null, reserved4: null });
});
