import type { GoodsLine } from '../lines/goodsLine';
import { checkRows } from '../quantities/checkRows';
import { dateAndBatch } from '../quantities/quantityRow';
import { followPrices } from './followPrices';
import {
  type GoodsSelection,
  goodsSelection,
  isChanged,
  noSelection,
  type SelectionStep,
  withPrice,
} from './goodsSelection';
import {
  orderSelection,
  purchaseSelection,
  saleSelection,
  saleUnitSelection,
  stockSelection,
} from './selectionRules';

const gus = [
  { unitName: '个', value: 1, unitPrice: 2 },
  { unitName: '箱', value: 12 },
];
const goods = (goodsId: number, more?: Partial<GoodsLine>): GoodsLine => ({
  goodsId,
  goodsName: `商品${goodsId}`,
  unit: '个',
  gus,
  price: 2,
  ...more,
});
const tap = (goodsId: number, more?: Partial<GoodsLine>): SelectionStep => ({
  type: 'tap',
  goods: goods(goodsId, more),
});

function walk(steps: (SelectionStep | number)[], rules = saleSelection, addKey?: string): GoodsSelection {
  return steps.reduce<GoodsSelection>((now, step) => {
    if (typeof step !== 'number') return goodsSelection(now, step, rules, addKey);
    if (!now.editing) throw new Error('no goods is being edited');
    const { goods: edited } = now.editing;
    const row = rules.shape.settled(edited, rules.shape.small.typed(edited, {}, `${step}`));
    return goodsSelection(now, { type: 'confirm', edited: { goods: edited, rows: [row] } }, rules, addKey);
  }, noSelection);
}

const ids = ({ lines }: GoodsSelection) => lines.map(({ goodsId }) => goodsId);
const finish: SelectionStep = { type: 'finish' };
const cancel: SelectionStep = { type: 'cancel' };

test('three new goods are walked through one after the other, then handed back', () => {
  const first = walk([tap(1), tap(2), tap(3), finish]);
  expect(first.editing?.goods.goodsId).toBe(1);
  expect(first.notice).toBeUndefined();
  const last = walk([tap(1), tap(2), tap(3), finish, 5, 6]);
  expect(last.editing?.goods.goodsId).toBe(3);
  const all = walk([tap(1), tap(2), tap(3), finish, 5, 6, 7]);
  expect([all.editing, all.walking]).toEqual([undefined, false]);
  expect(goodsSelection(all, finish, saleSelection).done).toMatchObject([
    { goodsId: 1, basicNumber: 5, saleUnitPrice: 2 },
    { goodsId: 2, basicNumber: 6 },
    { goodsId: 3, basicNumber: 7 },
  ]);
});

test('a tap adds, a second one removes; a confirmed goods opens and a long press removes it', () => {
  expect(walk([tap(1), tap(1)])).toMatchObject({ lines: [], totals: {} });
  const hold: SelectionStep = { type: 'hold', goods: goods(1) };
  expect(ids(walk([tap(1), hold]))).toEqual([1]);
  const confirmed = [tap(1), finish, 5];
  expect(walk([...confirmed, tap(1)]).editing?.rows).toMatchObject([{ saleUnitNumber: '5' }]);
  expect(walk([...confirmed, tap(1), cancel]).lines).toHaveLength(1);
  expect(walk([...confirmed, hold]).lines).toHaveLength(0);
});

test('cancelling a new goods removes it and leads to the next', () => {
  const now = walk([tap(1), tap(2), finish, cancel]);
  expect(ids(now)).toEqual([2]);
  expect(now.editing?.goods.goodsId).toBe(2);
  expect(now.notice).toEqual({ kind: 'info', text: '请设置下一个商品！' });
  expect(walk([tap(1), finish, cancel])).toMatchObject({ lines: [], editing: undefined });
});

test('new goods follow the goods they are added to, in the order of the taps', () => {
  const page = [goods(7), goods(12), goods(12, { produceDate: '2022-01-02' }), goods(8)].map((line) => ({
    ...line,
    saleUnit: '个',
    basicNumber: 1,
  }));
  const now = walk(
    [{ type: 'start', lines: page }, tap(1), tap(2)],
    saleSelection,
    '12-nopromotion-noorient',
  );
  expect(ids(now)).toEqual([7, 12, 12, 1, 2, 8]);
});

test('the same goods under a promotion is another goods', () => {
  const now = walk([tap(1), tap(1, { promotionId: 5 })]);
  expect(now.totals).toEqual({ '1-nopromotion-noorient': 0, '1-5-noorient': 0 });
});

const held = (more: Partial<GoodsLine>) => ({ ...goods(1), saleUnit: '个', basicNumber: 3, ...more });

test.each([
  ['no price', [held({ saleUnitPrice: 0 })], saleSelection, '请输入价格！'],
  ['a gift that costs nothing', [held({ saleUnitPrice: 0, gift: 1 })], saleSelection, undefined],
  ['a price that is not asked for', [held({ saleUnitPrice: 0 })], saleUnitSelection, undefined],
  ['a purchase without a price', [held({ price: 0 })], purchaseSelection, '请输入价格！'],
  ['a gift without a price', [held({ price: 0, gift: 1 })], purchaseSelection, undefined],
  ['no quantity', [held({ saleUnitPrice: 1, basicNumber: 0 })], saleSelection, '请输入数量！'],
  [
    'half a date',
    [held({ produceDate: '2022' })],
    stockSelection,
    '生产日期格式错误！请输入2022-01-01格式的生产日期!',
  ],
  ['what the document held twice', [held({}), held({})], stockSelection, undefined],
  ['a quantity not yet looked at', [], stockSelection, '请检查数量等信息填写是否正确！'],
])('%s opens the goods again', (_, lines, rules, text) => {
  const steps: SelectionStep[] = lines.length ? [{ type: 'start', lines }] : [tap(1, { step: 6 })];
  const now = walk([...steps, finish], rules);
  expect(now.notice?.text).toBe(text);
  expect(Boolean(now.editing)).toBe(text !== undefined);
  expect(Boolean(now.done)).toBe(text === undefined);
});

test('preloaded lines come back as each kind of document keeps them', () => {
  const lines = [
    held({ basicNumber: 30, key: 'k', url: 'u', unitType: 1, priceValue: 24, saleUnitPrice: 2 }),
  ];
  const back = (rules: typeof saleSelection) => walk([{ type: 'start', lines }, finish], rules).done?.[0];
  expect(back(stockSelection)).toMatchObject({ unitType: 0, priceValue: 2, number: 2, basicNumberValue: 6 });
  expect(back(saleSelection)).toMatchObject({ maxUnitNumber: 2, saleUnitNumber: 6, numberStr: '2箱6个' });
  expect(back(orderSelection)).toMatchObject({ unitType: 1, priceValue: 24 });
  expect(back(saleSelection)).not.toHaveProperty('key');
  expect(back(saleSelection)).not.toHaveProperty('url');
});

test('a goods confirmed with two dates stands as two lines in its old place', () => {
  const page = [held({}), { ...held({}), goodsId: 2 }];
  const edited = {
    goods: page[0] ?? goods(1),
    rows: [{ basicNumber: 1, produceDate: '20220101' }, { basicNumber: 2 }],
  };
  const now = walk(
    [
      { type: 'start', lines: page },
      { type: 'confirm', edited },
    ],
    stockSelection,
  );
  expect(now.lines).toMatchObject([
    { goodsId: 1, produceDate: '2022-01-01' },
    { goodsId: 1 },
    { goodsId: 2 },
  ]);
  expect(now.totals['1-nopromotion-noorient']).toBe(3);
});

test('a second date takes over no boxes from the first', () => {
  const page = [held({ maxUnit: '箱', basicNumber: 24, saleUnitPrice: 2 })];
  const { editing } = walk([{ type: 'start', lines: page }, tap(1)]);
  if (!editing) throw new Error('no goods is being edited');
  const { shape } = saleSelection;
  const second = shape.small.typed(editing.goods, { ...shape.emptyRow, produceDate: '2022-01-02' }, '3');
  const edited = { ...editing, rows: [...editing.rows, second] };
  expect(
    walk([
      { type: 'start', lines: page },
      { type: 'confirm', edited },
    ]).lines,
  ).toMatchObject([
    { maxUnitNumber: 2, basicNumber: 24 },
    { maxUnitNumber: '', saleUnitNumber: '3', basicNumber: 3 },
  ]);
});

test('late prices of another customer reach the lines whose price was not typed', () => {
  const page = [held({ saleUnitPrice: 2 }), { ...held({ saleUnitPrice: 5 }), goodsId: 2 }];
  const after = page.map((line) => ({ ...line, saleUnitPrice: 9, price: 9 }));
  const [first = goods(1)] = page;
  const typed = { goods: { ...first, saleUnitPrice: '3' }, rows: [{ basicNumber: 4 }] };
  const now = walk([
    { type: 'start', lines: page },
    { type: 'confirm', edited: typed },
    tap(3),
    { type: 'reprice', before: page, after },
  ]);
  expect(now.lines.map(({ saleUnitPrice }) => saleUnitPrice)).toEqual(['3', 9, 2]);
  expect(isChanged(now)).toBe(true);
  const untouched = walk([
    { type: 'start', lines: page },
    { type: 'reprice', before: page, after },
  ]);
  expect(untouched.lines[0]?.saleUnitPrice).toBe(9);
  expect(isChanged(untouched)).toBe(false);
});

test('late prices hold for every unit of the goods, also for one that was chosen meanwhile', () => {
  const priced = (piece: number, box: number) => [
    { unitName: '瓶', value: 1, unitPrice: piece },
    { unitName: '箱', value: 12, unitPrice: box },
  ];
  const line = { ...goods(1), saleUnit: '瓶', saleUnitPrice: 3, gus: priced(3, 30) };
  const after = [{ ...line, saleUnitPrice: 4, gus: priced(4, 40) }];
  const inBoxes = { ...line, saleUnit: '箱', saleUnitPrice: 30 };
  const follow = (chosen: GoodsLine) => followPrices([chosen], [line], after)[0];
  expect(follow(line)).toMatchObject({ saleUnitPrice: 4, gus: priced(4, 40) });
  expect(follow(inBoxes)).toMatchObject({ saleUnit: '箱', saleUnitPrice: 40 });
  expect(follow({ ...inBoxes, saleUnitPrice: 28 })).toMatchObject({ saleUnitPrice: 28, gus: priced(4, 40) });
});

test('a choice that came back to how it began is no change', () => {
  const start: SelectionStep = { type: 'start', lines: [held({})] };
  expect(isChanged(walk([start, tap(3)]))).toBe(true);
  expect(isChanged(walk([start, tap(3), tap(3)]))).toBe(false);
  expect(isChanged(walk([start, tap(1), 5]))).toBe(true);
});

test('lines stay themselves when their goods is confirmed again, and further dates get no id', () => {
  const page = [
    held({ id: 31, produceDate: '2022-01-01', merchantId: 4, note: '早上送' }),
    held({ id: 32, produceDate: '2022-01-02', merchantId: 5 }),
  ];
  const { editing } = walk([{ type: 'start', lines: page }, tap(1)], purchaseSelection);
  if (!editing) throw new Error('no goods is being edited');
  const further = { ...purchaseSelection.shape.emptyRow, produceDate: '2022-01-03', basicNumber: 1 };
  const edited = { ...editing, rows: [...editing.rows, further] };
  const { lines } = walk(
    [
      { type: 'start', lines: page },
      { type: 'confirm', edited },
    ],
    purchaseSelection,
  );
  expect(lines.map(({ id, merchantId, note }) => [id, merchantId, note])).toEqual([
    [31, 4, '早上送'],
    [32, 5, undefined],
    [undefined, 4, '早上送'],
  ]);
});

test('a picked price is that of a basic unit, whatever unit the list names', () => {
  const [line] = walk([tap(1, { unitType: 1, price: 2.5 })], purchaseSelection).lines;
  expect(line).toMatchObject({ unitType: 0, unitValue: '个', priceValue: 2.5 });
});

test('lines of one goods keep their own units and prices when one of them is counted anew', () => {
  const page = [
    held({ id: 1, saleUnitPrice: 8, basicNumber: 3, saleUnitNumber: 3, reservedNumber3: 5 }),
    held({ id: 2, saleUnitPrice: 90, price: 7.5, saleUnit: '箱', basicNumber: 24, reservedNumber3: 70 }),
  ];
  const start: SelectionStep = { type: 'start', lines: page };
  const { editing } = walk([start, tap(1)]);
  const [first, second] = editing?.rows ?? [];
  if (!editing || !first || !second) throw new Error('both lines are to be edited');
  const { small } = saleSelection.shape;
  const counted = { ...editing, rows: [small.typed(editing.goods, first, '4'), second] };
  const confirm = (edited: typeof counted) => walk([start, { type: 'confirm', edited }, finish]).done;
  expect(confirm(counted)).toMatchObject([
    { id: 1, basicNumber: 4, saleUnitPrice: 8, reservedNumber3: 5 },
    { id: 2, basicNumber: 24, saleUnit: '箱', saleUnitPrice: 90, reservedNumber3: 70 },
  ]);
  const dearer = withPrice(counted, { ...editing.goods, saleUnitPrice: '10', price: 10 }, counted.rows);
  expect(confirm(dearer)).toMatchObject([
    { saleUnitPrice: '10' },
    { saleUnit: '箱', saleUnitPrice: 120, price: 10 },
  ]);
});

test('a date that is given twice only now is refused', () => {
  const undated = { basicNumber: 1 };
  const line = { ...held({}), held: dateAndBatch({}) };
  expect(
    checkRows(
      [
        { ...undated, line },
        { ...undated, line },
      ],
      '',
    ),
  ).toBeUndefined();
  expect(checkRows([{ ...undated, line }, undated], '')).toBe('生产日期不可重复，不可全部为空!');
});
