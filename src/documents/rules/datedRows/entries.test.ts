import {
  type CountedEntry,
  type CountKind,
  checkCountDates,
  countKinds,
  countRecord,
  countRules,
  isEmptied,
  preparedCount,
} from './counting';
import { dateEntries, type EntryChange, type EntryRules } from './dateEntries';
import { typedEntryDate } from './entryDates';
import {
  checkPicking,
  type PickingRecord,
  pickedAgainstOrder,
  pickedTotal,
  pickingKinds,
  pickingRules,
  pickingUnits,
  preparedPicking,
} from './picking';

const gus = [
  { unitName: '个', value: 1, unitPrice: 2 },
  { unitName: '箱', value: 12, unitPrice: 20 },
];
const goods = { goodsId: 1, goodsName: '酱油', unit: '个', gus };

const ordered: PickingRecord = {
  ...goods,
  basicNumber: 30,
  items: [{ unit: '个', basicNumber: 12, price: 2, produceDate: '2022-08-12' }],
};

test('goods without units are picked in the one that they were ordered in', () => {
  const record = preparedPicking({
    ...ordered,
    gus: undefined,
    unit: '盒',
    basicNumber: 2,
    items: [{ basicNumber: 2 }],
  });
  expect(record).toMatchObject({ littleUnit: '盒', littleDataStock: 2 });
  const [entry = {}] = record.items;
  expect(entry).toMatchObject({ littleUnit: '盒', littleDataInventory: 2 });
  const rules = pickingRules(pickingKinds.document, pickingUnits(record));
  expect(rules.count(entry, 'little', '5')).toMatchObject({ basicNumber: 5, numberStr: '5盒' });
});

test('a picking shows the order in boxes and pieces, and adds up what was picked', () => {
  const record = preparedPicking(ordered);
  expect(record).toMatchObject({ largeDataStock: 2, littleDataStock: 6, largeUnit: '箱' });
  const [first] = record.items;
  expect(first).toMatchObject({ largeDataInventory: 1, littleDataInventory: 0 });
  const rules = pickingRules(pickingKinds.document, gus);
  const change = (entries: typeof record.items, next: EntryChange) => [
    ...dateEntries(entries, next, rules).entries,
  ];
  const more = change(record.items, { do: 'little', key: first?.key, text: '6' });
  expect(pickedTotal({ items: [...more, { basicNumber: 2 }] })).toBe(20);
  const emptied = change(record.items, { do: 'large', key: first?.key, text: '' });
  const two = change(emptied, { do: 'little', key: first?.key, text: '2' });
  expect(change(two, { do: 'unit', key: first?.key, text: '箱' })).toMatchObject([
    { basicNumber: 24, reservedNumber5: 24 },
  ]);
  expect(change(record.items, { do: 'add' })[1]).toMatchObject({ basicNumber: 12, produceDate: '' });
});

test.each<[string, Partial<PickingRecord>, number]>([
  ['renamed', { unit: '提', number: 5 }, 18],
  ['lost, and nobody knows its size', { unit: '提' }, 3],
  ['resized', { unit: '箱', number: 3 }, 30],
])('goods can be picked whose unit was %s since they were ordered', (_, fields, three) => {
  const record = preparedPicking({ ...ordered, ...fields, items: [] });
  const rules = pickingRules(pickingKinds.scan, pickingUnits(record));
  const [entry = {}] = record.items;
  expect(rules.count(entry, 'little', '3').basicNumber).toBe(three);
});

test('an order in boxes is compared with the picked goods in pieces', () => {
  const unpicked = preparedPicking({ ...ordered, items: [] });
  expect(unpicked.items).toMatchObject([{ unit: ordered.unit, basicUnit: ordered.unit }]);
  const boxes = preparedPicking({ ...ordered, unit: '箱', items: [{ unit: '箱', basicNumber: 24 }] });
  expect(pickedAgainstOrder(boxes)).toEqual({ ordered: '30个', picked: '24个' });
});

test.each([
  [['2022-08-12', '2022-08-13'], undefined],
  [['2022-08-12', ''], undefined],
  [['2022-08-12', '2022-08-12'], '生产日期具有重复,不能保存'],
  [['', ''], '生产日期具有重复,不能保存'],
  [
    ['2022-8-12', '2022', '2022-08-13'],
    '第1条生产日期格式不正确:2022-01-01第2条生产日期格式不正确:2022-01-01',
  ],
])('picked dates %j: %p', (dates, text) =>
  expect(
    checkPicking({ ...ordered, items: dates.map((produceDate) => ({ produceDate })) }, pickingKinds.scan),
  ).toBe(text),
);

test('boxes and pieces are counted together', () => {
  const type = (entry: CountedEntry, field: 'large' | 'little', text: string, kind: CountKind) =>
    countRules(kind).count(entry, field, text).inventory;
  const { task, free } = countKinds;
  const entry = preparedCount({ ...goods, inventory: 30 }, task);
  expect(entry).toMatchObject({ largeDataInventory: 2, littleDataInventory: 6 });
  expect(type(entry, 'little', '3', task)).toBe(27);
  expect(type(entry, 'little', '', task)).toBe(24);
  expect(type(entry, 'large', 'x', task)).toBe(6);
  expect(type({ ...entry, barcode: '69' }, 'little', '3.9', task)).toBe(27);
  const loose = { ...goods, gus: gus.slice(0, 1) };
  expect([type(loose, 'little', '2.345', task), type(loose, 'little', '2.345', free)]).toEqual([2.345, 2.35]);
  expect(countRules(task).count(loose, 'little', '1,5')).toMatchObject({ littleDataInventory: '' });
});

test('nobody has counted what only shows 0', () => {
  expect(preparedCount(goods, countKinds.free)).toEqual({
    ...goods,
    largeDataInventory: 0,
    littleDataInventory: 0,
  });
  expect(preparedCount(goods, countKinds.task)).toMatchObject({ littleDataInventory: '' });
  for (const kind of [countKinds.task, countKinds.free]) {
    const { count } = countRules<CountedEntry>(kind);
    const emptied = (entry: CountedEntry) => {
      const typed = count(count(preparedCount(entry, kind), 'large', '3'), 'little', '5');
      return count(count(typed, 'large', ''), 'little', '').inventory;
    };
    expect(emptied(goods)).toBe('');
    expect(emptied({ ...goods, inventory: 24 })).toBe(0);
  }
});

const day = (produceDate: string, more: Partial<CountedEntry> = { inventory: 1 }): CountedEntry => ({
  goodsId: 1,
  produceDate,
  ...more,
});
const badDate = '生产日期格式不正确,例:20220812或者2022-08-12,并且不能大于今天!';

test.each<[CountedEntry[], string | undefined, string | undefined]>([
  [[day('')], undefined, undefined],
  [[day('2022-08-12')], undefined, undefined],
  [[day('2022-08-13')], badDate, badDate],
  [[day('2022-08-1')], badDate, badDate],
  [[day('2022-00-11')], undefined, badDate],
  [[day('1999-08-11')], undefined, badDate],
  [[day('2022-08-11', { batch: 'A' }), day('2022-08-11', { batch: 'B' })], undefined, undefined],
  [[day('2022-08-11', { batch: 'A' }), day('2022-08-11', { batch: 'A' })], '生产日期重复!', '生产日期重复!'],
  [[day('', { batch: 'A' }), day('', { batch: 'B' })], undefined, undefined],
  [[day('2022-08-11'), day('')], '该商品有多条盘点记录，必须填写生产日期', '必须填写生产日期'],
  // The books hold goods without a date: of them nothing was found, something, or nobody has looked.
  [[day('2022-08-11'), day('', { stockItemId: 9, inventory: 0 })], undefined, undefined],
  [
    [day('2022-08-11', { inventory: 0, stockItemId: 8 }), day('', { stockItemId: 9, inventory: 5 })],
    '该商品有多条盘点记录，必须填写生产日期',
    '必须填写生产日期',
  ],
  [
    [day('2022-08-11'), day('', { stockItemId: 9 })],
    '该商品有多条盘点记录，必须填写生产日期',
    '必须填写生产日期',
  ],
])('%#: scanned entries give %p, those of a free count %p', (entries, scanned, free) => {
  expect(checkCountDates(entries, '2022-08-12', countKinds.scan)).toBe(scanned);
  expect(checkCountDates(entries, '2022-08-12', countKinds.free)).toBe(free);
});

test('without a network a date may lie ahead, with a month or day 00', () => {
  const dates = ['2099-01-01', '2022-00-12', '1999-08-11', '2022-08-1'];
  const wrong = '生产日期格式不正确,例:20220812或者2022-08-12!';
  for (const kind of [countKinds.offlineTask, countKinds.offlineFree]) {
    const said = dates.map((date) => checkCountDates([day(date)], '2022-08-12', kind));
    expect(said).toEqual([undefined, undefined, wrong, wrong]);
    expect(checkCountDates([day('2022-08-11'), day('')], '2022-08-12', kind)).toBe('必须填写生产日期');
  }
  expect(countKinds.offlineTask.readDate('2022/08/12')).toEqual({ text: '2022/08/12' });
});

test('the scanner hands over counted entries only', () => {
  const today = '2022-08-12';
  expect(countRecord([], today)).toBe('必须有产品才允许保存!');
  expect(countRecord([day('2022-08-11', {})], today)).toBe('没有有效的盘点数据!');
  const counted = day('2022-08-11');
  expect(countRecord([day('2022-08-10', {}), counted], today)).toEqual({ items: [counted], status: 2 });
});

const stored = { ...goods, key: 'a', id: 4, stock: 9, batch: 'A', produceDate: '2022-08-12' };

test.each<[string, EntryChange, number, object]>([
  ['a date that the stock does not know', { do: 'add' }, 2, {}],
  ['the first entry stays', { do: 'remove', key: 'a' }, 1, {}],
  ['eight digits', { do: 'date', key: 'a', text: '20220811' }, 1, {}],
  ['no date', { do: 'date', key: 'a', text: '20221311' }, 1, { wrong: expect.stringContaining('格式错误') }],
])('%s', (_, change, length, said) => {
  const step = dateEntries<CountedEntry>([stored], change, countRules(countKinds.free));
  expect(step).toMatchObject(said);
  expect(step.entries).toHaveLength(length);
});

test('a new entry needs dates before it, and a date of its own in its batch', () => {
  const rules: EntryRules<CountedEntry> = countRules(countKinds.free);
  const undated = dateEntries([{ ...stored, produceDate: '' }], { do: 'add' }, rules);
  expect(undated).toMatchObject({ refused: expect.stringContaining('请先输入已有条目') });
  const { entries } = dateEntries<CountedEntry>([stored], { do: 'add' }, rules);
  const key = entries[1]?.key;
  expect(entries[1]).toMatchObject({ id: '', batch: 'A', inventory: 0, stock: 0, largeDataInventory: '' });
  const typed = { do: 'date', key, text: '20220812' } as const;
  expect(dateEntries(entries, typed, rules)).toEqual({ entries, wrong: '生产日期已存在，不能重复请修改！' });
  const other = dateEntries(entries, { do: 'batch', key, text: 'B' }, rules).entries;
  expect(dateEntries(other, typed, rules).entries[1]).toMatchObject({ produceDate: '2022-08-12' });
});

test.each([
  ['20220812', '2022-08-12'],
  ['2022-8', '2022-8'],
  ['19990101', '19990101'],
])('the date %p is written %p', (typed, text) => expect(typedEntryDate(typed)).toBe(text));

const booked = { id: 2, goodsId: 1, produceDate: '2026-02-01', batch: 'B' };
const january = { ...booked, id: 1, produceDate: '2026-01-01', batch: 'A' };
const other = { ...booked, id: 3, batch: 'C' };

test.each([
  ['a date that the books lack', { produceDate: '2026-03-01' }, [], true],
  ['another date of the books, whatever its batch', { produceDate: '2026-01-01' }, [], false],
  ['the date of another batch, which was counted too', { produceDate: '2026-01-01' }, [january], true],
  ['one that was removed and added anew', { produceDate: '2026-01-01' }, [{ ...january, id: 0 }], true],
  ['one that was corrected in turn', { produceDate: '2026-01-01' }, [{ ...january, batch: 'D' }], true],
  ['one that belongs elsewhere in turn', { produceDate: '2026-01-01' }, [{ ...other, id: 1 }], false],
  ['a batch that the books lack', { batch: 'X' }, [], true],
  ['another batch of the books', { batch: 'C' }, [], false],
])('a count is corrected to %s', (_, correction, others, emptied) => {
  const entries = [{ ...booked, ...correction }, ...others].map((row) => ({ ...row, stockItemId: row.id }));
  expect(isEmptied(booked, entries, [january, booked, other])).toBe(emptied);
});
