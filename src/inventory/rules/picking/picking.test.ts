import { inHand, nextToPick, type PickingGoods, pickedBody, progressOf } from './pickingGoods';
import { changedPicking, openedPicking, scannedIn, steppedOn } from './pickingWork';

const goods = (index: number, done = false, goodsId = index): PickingGoods => ({
  goodsId,
  index,
  done,
  goodsName: `商品${index}`,
  unit: '瓶',
  basicNumber: 30,
  gus: [
    { unitName: '瓶', value: 1 },
    { unitName: '箱', value: 12 },
  ],
  items: [{ unit: '瓶', basicNumber: 30 }],
});
const document = (...done: boolean[]) => openedPicking(done.map((is, place) => goods(place + 1, is)));

test.each([
  ['the nearest before that waits', [false, true, true, false, false], 4, -1, 1],
  ['the nearest after that waits', [false, true, true, false, false], 1, 1, 4],
  ['the very next when all before are done', [true, true, false, false, false], 3, -1, 2],
  ['none before the first', [false, false], 1, -1, undefined],
  ['none after the last', [false, false], 2, 1, undefined],
] as const)('%s', (_, done, place, step, next) =>
  expect(nextToPick(document(...done).list, place, step)?.index).toBe(next),
);

test('a picking opens at the first goods that waits, else at the first', () => {
  expect(document(true, false).goods?.index).toBe(2);
  expect(document(true, true).goods?.index).toBe(1);
  expect(document().goods).toBeUndefined();
});

test('goods both sold and given away are picked one by one', () => {
  const work = openedPicking([goods(1, false, 7), goods(2, false, 7)]);
  const next = steppedOn(work, inHand(goods(1, false, 7)), 'next');
  expect(next.list.map(({ done }) => done)).toEqual([true, false]);
  expect(next.goods?.index).toBe(2);
  expect(steppedOn(next, inHand(goods(2, false, 7)), 'next')).toMatchObject({
    end: '已经到最后一个!',
    goods: { index: 2, done: true },
  });
  expect(scannedIn(work, inHand(goods(2, false, 7))).list.map(({ done }) => done)).toEqual([false, true]);
});

test('an order that was changed meanwhile is shown anew, with what was picked of the goods in hand', () => {
  const opened = document(false, false, false);
  const work = { ...opened, goods: { ...inHand(goods(1)), items: [{ unit: '瓶', basicNumber: 7 }] } };
  expect(changedPicking(work, [goods(1), goods(2, true), goods(3)])).toBeUndefined();
  const changed = changedPicking(work, [goods(1), { ...goods(2), basicNumber: 12 }, goods(4)]);
  expect(changed?.changes).toEqual(['商品2：2箱6瓶改为1箱0瓶', '商品3：已取消', '商品4：新增2箱6瓶']);
  expect(changed?.work.goods).toMatchObject({ goodsId: 2, basicNumber: 12 });
  expect(changed?.work.list[0]?.items).toEqual([{ unit: '瓶', basicNumber: 7 }]);
  expect(changed?.stands).toBe(true);
});

test('no changed line leaves before it was picked again', () => {
  const now = [1, 2, 3].map((place) => ({ ...goods(place, true), basicNumber: place === 3 ? 30 : 12 }));
  const first = changedPicking(document(true, true, true), now);
  expect(first?.changes).toHaveLength(2);
  const second = first && changedPicking(first.work, now);
  expect(second).toMatchObject({
    changes: ['商品2：2箱6瓶改为1箱0瓶'],
    stands: true,
    work: { goods: { index: 2 } },
  });
  expect(second && changedPicking(second.work, now)).toBeUndefined();
});

test.each([{ ids: [11, 12, 13] }, { ids: [] }])(
  'two lines of the same goods are told apart: %j',
  ({ ids }) => {
    const lines = [1, 2, 3].map((place) => ({
      ...goods(place, place > 1, place > 2 ? 3 : 1),
      id: ids[place - 1],
    }));
    const { list } = openedPicking(lines);
    const work = { list, goods: list[0] && { ...list[0], items: [{ unit: '瓶', basicNumber: 7 }] } };
    const ordered = (place: number, basicNumber: number) =>
      changedPicking(
        work,
        lines.map((line, at) => (at === place ? { ...line, basicNumber } : line)),
      );
    const picked = (changed: ReturnType<typeof ordered>) =>
      changed?.work.list.map(({ items, done }) => [items[0]?.basicNumber, done]);
    expect(picked(ordered(1, 12))).toEqual([
      [7, true],
      [30, false],
      [30, true],
    ]);
    // Counted for another order, what is in hand is not done.
    const own = ordered(0, 12);
    expect(picked(own)).toEqual([
      [7, false],
      [30, true],
      [30, true],
    ]);
    expect(own).toMatchObject({ stands: false, work: { goods: { index: 1 } } });
  },
);

test('what the screen adds does not go to the service', () => {
  const body = pickedBody(inHand(goods(1)), 'screen');
  const { done, index, ...sent } = goods(1);
  expect(body).toEqual({ ...sent, index, items: [{ unit: '瓶', basicNumber: 30, basicUnit: '瓶' }] });
  expect(pickedBody(inHand(goods(1)), 'scanner')).toHaveProperty('done');
});

test.each([
  [{ doneSize: 0, exSize: 3 }, undefined],
  [{ doneSize: 1 }, undefined],
  [{ doneSize: 3, exSize: '3' }, 100],
])('%j is %p percent', (sizes, percent) => expect(progressOf(sizes)).toBe(percent));
