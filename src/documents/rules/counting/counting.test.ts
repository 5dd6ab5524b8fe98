import { countKinds } from '../datedRows/counting';
import {
  entriesOf,
  type FreeLine,
  freeCountText,
  storedLine,
  withEntries,
  withOtherGoods,
} from './freeLines';
import {
  countsOf,
  isMarked,
  mergeSaved,
  nextGoods,
  sentLine,
  stockText,
  type TaskLine,
  toggleLine,
} from './goodsLines';

const gus = [
  { unitName: '瓶', value: 1 },
  { unitName: '箱', value: 24 },
];
const line = (key: string, goodsName: string, more: Partial<TaskLine> = {}): TaskLine => ({
  key,
  goodsId: goodsName === '茶' ? 1 : 2,
  goodsName,
  gus,
  unit: '瓶',
  stock: 12,
  ...more,
});
const tea = line('1', '茶', { produceDate: '2026-01-01', inventory: 50 });
const laterTea = line('2', '茶', { produceDate: '2026-02-01' });
const water = line('3', '水');
const lines = [tea, water, laterTea];
const { task, free, offlineTask } = countKinds;
const keys = (some: readonly TaskLine[] = []) => some.map(({ key }) => key);

test('goods are counted one after the other, each with all its lines', () => {
  const chosen = [laterTea, water, tea];
  expect(keys(toggleLine([laterTea, water], tea, task))).toEqual(['2', '3', '1']);
  expect(keys(toggleLine(chosen, tea, task))).toEqual(['3']);
  const first = nextGoods(chosen, lines, task);
  expect(first.entries).toMatchObject([
    { largeDataInventory: 2, littleDataInventory: 2 },
    { largeDataInventory: '', littleDataInventory: '' },
  ]);
  const second = nextGoods(first.chosen, lines, task);
  expect(keys(second.entries)).toEqual(['3']);
  expect(nextGoods(second.chosen, lines, task)).toEqual({ chosen: [] });
});

test('without a network each chosen line stands for itself', () => {
  const chosen = [tea, laterTea];
  expect(keys(toggleLine(chosen, tea, offlineTask))).toEqual(['2']);
  expect(isMarked([tea], laterTea, offlineTask)).toBe(true);
  expect(isMarked([tea], laterTea, task)).toBe(false);
  const first = nextGoods(chosen, lines, offlineTask);
  expect(keys(countsOf(first.entries ?? [], offlineTask))).toEqual(['1']);
  expect(keys(first.chosen)).toEqual(['1', '2']);
});

test.each([
  ['the books have it', 12, ['1']],
  ['the books have none', 0, ['1', '2']],
  ['nobody is told what the books have', null, ['1']],
])('what was not counted: %s', (_, stock, sent) => {
  const counts = countsOf(
    [
      { ...tea, stock: 0 },
      { ...laterTea, stock },
    ],
    task,
  );
  expect(keys(counts)).toEqual(sent);
  expect(counts[1]?.inventory ?? 0).toBe(0);
});

test('saved lines stay in their places, a new date follows its goods', () => {
  const added = line('new', '茶', { inventory: 1 });
  const byKey = ({ key }: TaskLine) => key;
  expect(keys(mergeSaved(lines, [tea, added], byKey))).toEqual(['1', 'new', '3', '2']);
  expect(keys(mergeSaved(lines, [added], byKey))).toEqual(['1', '3', '2', 'new']);
});

test('a line goes to the service with the key that it is known by', () => {
  const sent = sentLine({ ...tea, goodsId: 15, batch: 'A' });
  expect(sent).toMatchObject({ keyFlag: '15_2026-01-01_A', inventory: 50 });
  expect(sent).not.toHaveProperty('gus');
  const unknown = { ...tea, stock: undefined };
  expect([tea, unknown].map((one) => stockText(one, task))).toEqual(['12瓶', '0瓶']);
  expect(stockText(unknown, offlineTask)).toBe('');
});

const found = (goodsId: number, more: Partial<FreeLine> = {}): FreeLine =>
  storedLine({ id: goodsId, goodsId, goodsName: `商品${goodsId}`, baseUnit: '瓶', gus, times: 2, ...more });

test('a free count shows the pass that counts now', () => {
  const counted = found(1, { inven1: 7, inven2: 30 });
  expect(counted).toMatchObject({ inventory: 30, basicNumber: 30, unit: '瓶', key: '1' });
  expect([freeCountText(counted), freeCountText(found(2, { inven1: 7 }))]).toEqual(['1箱6瓶', '']);
});

test('the counts of one goods go with all lines of the others', () => {
  const all = [found(1, { inven2: 3 }), found(2), found(3, { inven2: 5 })];
  const names = (sent: { goodsName?: string }[]) => sent.map(({ goodsName }) => goodsName);
  const [first] = all as [FreeLine];
  expect(names(withOtherGoods(entriesOf(all, first, free), all))).toEqual(['商品1', '商品2', '商品3']);
  const counted = { ...found(1), inventory: 4 };
  const added = { ...counted, key: 'new' };
  expect(withEntries([found(2), found(1), found(3)], [counted, added]).map(({ goodsId }) => goodsId)).toEqual(
    [2, 1, 1, 3],
  );
  // Opened and saved without a count, a goods stays as it is.
  expect(names(withOtherGoods(entriesOf(all, found(2), free), all))).toEqual(['商品1', '商品2', '商品3']);
});
