import type { GoodsLine } from '../lines/goodsLine';
import { toggleGoods } from './toggleGoods';

const milk: GoodsLine = { goodsId: 7, goodsName: '纯牛奶', url: '/7.png' };
const offered: GoodsLine = { ...milk, promotionId: 5 };
const water: GoodsLine = { goodsId: 8, goodsName: '水' };

test('each tap adds goods at the end, and takes them out under all their promotions', () => {
  const both = toggleGoods(toggleGoods([water], milk), offered);
  expect(both.map(({ goodsId, promotionId }) => [goodsId, promotionId])).toEqual([
    [8, undefined],
    [7, undefined],
    [7, 5],
  ]);
  expect(both.some((line) => 'url' in line)).toBe(false);
  expect(toggleGoods(both, milk)).toEqual([water]);
  expect(toggleGoods([water], water)).toEqual([]);
});
