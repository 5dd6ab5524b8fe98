import { inHand, nextToPick, type PickingGoods, pickedBody, progressOf } from './pickingGoods';
import { openedPicking, scannedIn, steppedOn } from './pickingWork';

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
